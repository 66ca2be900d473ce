/*
 * Describes the profile data that the API, the store and the screens pass between them.
 */
import type { Id, Received, UserInfo } from '@common/state/types';
import type { ImageFile } from '@common/utils/pickedImage';

export type DeleteReason = { id: Id; name?: string | null };
export type UserDeleteData = { delete_reason_ids: Id[]; other_reason?: string };
export type NavigationOptions = { oldPassword?: string | null; [field: string]: unknown };

/** A working copy of the signed-in customer, made when the module opens. */
export type UserProfileRecord = UserInfo & {
  /**
   * Filled from `photo_url` on iOS when the copy is made.
   */
  avatar_square?: string | null;
  /**
   * Raised and cleared by the matchers in `userSlice`.
   */
  loading: boolean;
  navigationOptions?: NavigationOptions;
  deleteReasons?: DeleteReason[];
};

/**
 * Everything but the avatar is text, which lets `editProfileApi` tell them apart by `typeof`.
 */
export type ProfileEdit = Received<
  Record<
    | 'first_name'
    | 'last_name'
    | 'business_name'
    | 'email'
    | 'phone'
    | 'country_code'
    | 'show_changes'
    | 'device_token',
    string
  > & { avatar: ImageFile }
>;

export type UserReply = Received<{ object: UserInfo }>;
