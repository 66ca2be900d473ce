/** A file that was picked on the device. Read this way, its bytes stay on the native side. */
export const readFile = (uri: string) =>
  new Promise<Blob>((resolve, reject) => {
    const request = new XMLHttpRequest();
    request.responseType = 'blob';
    request.onload = () => resolve(request.response);
    request.onerror = () => reject(new Error('The file could not be read'));
    request.open('GET', uri);
    request.send();
  });
