/*
 * Opens the gallery through its ref handle, as a screen would, and reads the shown position from
 * the widths of the dots. A layout event is sent by hand after each opening, since no real layout
 * takes place under the test renderer.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { Colors } from './colors';
import { PhotoList, type PhotoListHandle } from './PhotoList';

const PHOTOS = ['a', 'b', 'c'].map((name) => ({ url: `https://photos.example/${name}.jpg` }));
const layout = { nativeEvent: { layout: { x: 0, y: 0, width: 375, height: 600 } } };

/** Sizes of the dots; the large one is green. */
const dots = () =>
  screen.getByTestId('image_viewer_dots').children.map((dot) => {
    const { width, backgroundColor } = StyleSheet.flatten(
      (dot as Exclude<typeof dot, string>).props.style,
    );
    // Checks the colour in passing, so each comparison of widths also proves that the 10 wide dot
    // is the green one.
    expect(backgroundColor).toBe(width === 10 ? Colors.grassFive : '#9B9999');
    return width;
  });

test('opens on the tapped photo and again on another, and the button closes it', async () => {
  const list = createRef<PhotoListHandle>();
  await render(<PhotoList ref={list} />);
  const open = async (index?: number) => {
    await act(async () => list.current?.openImage(PHOTOS, index));
    await fireEvent(screen.getByTestId('image_viewer'), 'layout', layout);
  };
  expect(screen.queryByTestId('image_viewer')).toBeNull();
  await open(2);
  expect(dots()).toEqual([5, 5, 10]);
  // Without an index the gallery starts at the first photo, although the third was showing: the
  // earlier position must not survive.
  await open();
  expect(dots()).toEqual([10, 5, 5]);
  await fireEvent.press(screen.getByTestId('btn_close_image'));
  expect(screen.queryByTestId('image_viewer')).toBeNull();
});
