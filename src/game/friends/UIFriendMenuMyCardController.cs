/*
 * Shows the player's own card and takes changes to the name, town and comment. SetPlayerData fills
 * the card from what Player holds, then requests the user info and shows the spirits of the deck
 * in its callback. Each input field hands its finished text to a setter that stores it in Player
 * and writes the stored form back into the field. While a field is in use, SetTyping locks the
 * page's buttons and, through the menu, the way back and the tabs.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>The player's own card as others see it. What is changed here is kept at once, and published with the menu's closing.</summary>
[Child("MyCard/Button_Icon/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_CHANGE_ICON)]
[Child("MyCard/Button_Skin/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_CHANGE_SKIN)]
[Child("MyCard/InputField_Message/Text_Default", Text = ID_UI_TEXT_FRIEND_MENU_INPUT_COMMENT)]
[Child("MyCard/UserID/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_USERID)]
[Child("MyCard/Button_Copy/Text_Button", Text = ID_UI_TEXT_FRIEND_MENU_BUTTON_COPY)]
[Child("MyCard/Point/Text_Title", Text = ID_UI_TEXT_FRIEND_MENU_LOVE_POINT)]
public sealed class UIFriendMenuMyCardController : UIFriendMenuPage
{
    private const CCommonSoundDefine.COMMON_SOUND_ENUM Enter = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_01;

    [Child("MyCard/WindowBase/Sprite_Skin")] private readonly Image mImageSpriteSkin = null!;
    [Child("MyCard/CharacterImage/Sprite_Medal")] private readonly Image mImageRankingMedal = null!;
    [Child("MyCard/CharacterImage/Icon_Character")] private readonly Image mImageIconCharacter = null!;
    [Child("MyCard/Level/Text_Level")] private readonly Text mTextLevel = null!;
    [Child("MyCard/InputField_Name")] private readonly UIInputFieldController mInputFieldNameController = null!;
    [Child("MyCard/InputField_Town")] private readonly UIInputFieldController mInputFieldTownController = null!;
    [Child("MyCard/InputField_Message")] private readonly UIInputFieldController mInputFieldMessageController = null!;
    [Child("MyCard/Button_Icon", Sound = Enter)] private readonly UIButtonController mButtonIconChange = null!;
    [Child("MyCard/Button_Skin", Sound = Enter)] private readonly UIButtonController mButtonSkinChange = null!;
    /// <summary>
    /// Three slots; slot i shows entry i of the spirit deck.
    /// </summary>
    [Child("MyCard/Spirit/Spirit_", Count = 3)] private readonly SceneObject[] mSpirits = null!;
    [Child("MyCard/UserID/Text_ID")] private readonly Text mTextUserID = null!;
    [Child("MyCard/Button_Copy")] private readonly UIButtonController mButtonCopyUserIDController = null!;
    [Child("MyCard/Point/Text_Point")] private readonly Text mTextLovePoint = null!;

    public override void Initialize()
    {
        base.Initialize();
        SetField(mInputFieldNameController, SetName);
        SetField(mInputFieldTownController, SetTownName);
        SetField(mInputFieldMessageController, SetComment);
        mButtonIconChange.SetListenerOnClick(() => Menu.Flow.SetStateIconChange());
        mButtonSkinChange.SetListenerOnClick(() => Menu.Flow.SetStateSkinChange());
        mButtonCopyUserIDController.SetListenerOnClick(OnClickCopyButton);
    }

    /// <summary>Shows the player as the server knows them, and the selected deck.</summary>
    public void SetPlayerData()
    {
        SetPlayerMyCard();
        foreach (var field in (UIInputFieldController[])
            [mInputFieldNameController, mInputFieldTownController, mInputFieldMessageController])
            field.DeleteTouchKeyBoard();
        // Only the spirit icons wait for this answer; the rest of the card is filled by now.
        Player.NetworkRequestGetUserInfo(SetSpiritIcon);
    }

    private void SetField(UIInputFieldController field, Action<string> taken)
    {
        // Takes the character limit from the InputField on the same object, which therefore has to
        // be there.
        field.Initialize(field.Get<InputField>()!.CharacterLimit);
        field.SetReflectionTouchKeyBoardAction(taken);
        // The click locks the page and the end of the edit releases it. Both are needed: without
        // the second, the buttons, tabs and way back would stay off.
        field.AddListerOnPointerClick(() => SetTyping(true));
        field.AddListerOnEndEdit(_ => SetTyping(false));
    }

    private void SetTyping(bool b)
    {
        // The menu handles the return button and the tabs; the lines below handle this page's own
        // buttons, which would otherwise open a window in the middle of an edit.
        Menu.SetTyping(b);
        mButtonIconChange.SetInteractable(!b);
        mButtonSkinChange.SetInteractable(!b);
        mButtonCopyUserIDController.SetInteractable(!b);
    }

    private void SetName(string name)
    {
        Player.SetPlayerCharacterName(name);
        Player.SavePlayerData();
        // Reads the name back instead of using the argument, so the field shows what Player really
        // holds.
        mInputFieldNameController.SetInputText(Player.GetPlayerCharacterName() ?? "");
    }

    private void SetTownName(string name)
    {
        Player.SetPlayerTownName(name);
        Player.SavePlayerData();
        // As with the name, the field gets the stored town, or an empty text if there is none.
        mInputFieldTownController.SetInputText(Player.GetPlayerTownName() ?? "");
    }

    private void SetComment(string comment)
    {
        // Trims blanks at the ends only. If ReplaceText leaves " a b ", English keeps "a b", and
        // the other languages go on to "ab".
        string kept = SystemFunctions.ReplaceText(comment).Trim(' ');
        // Only languages that write without blanks can do without them.
        if (GameMain.LANGUAGE != BinaryDataSetter.LANGUAGE_TYPE.EN) kept = kept.Replace(" ", "");
        // Replaces the comment alone; the icon and the skin chosen in the other windows are
        // carried over.
        Player.SetMyCardParameter(Player.GetMyCardParamter() with { mMyCardComment = kept });
        mInputFieldMessageController.SetInputText(kept);
    }

    private void SetPlayerMyCard()
    {
        mInputFieldNameController.SetInputText(Player.GetPlayerCharacterName() ?? "");
        mInputFieldTownController.SetInputText(Player.GetPlayerTownName() ?? "");
        mTextLevel.Value = $"{UIManager.GetCommonUIText(UI_TEXT_LEVEL)} {Player.GetLevel()}";
        var card = Player.GetMyCardParamter();
        var atlases = UIManager.AtlasManager;
        mImageIconCharacter.Show(atlases.GetCharacterIcon(card.mIconCharacterId), atlases.GetCharacterIconMaterial());
        mImageSpriteSkin.Show(
            atlases.GetFriendCardSkin(card.mIconSkinResourceId), atlases.GetFriendCardSkinMaterials(card.mIconSkinResourceId));
        mInputFieldMessageController.SetInputText(card.mMyCardComment ?? "");
        // Null if no user info has been received. Then the medal gets rank 0, the points show 0
        // and the ID line holds only its prefix.
        var known = Player.GetLastUserInformationPlayer();
        mImageRankingMedal.ShowMedal((int)(known?.rank_love_point_this_month ?? 0));
        mTextLovePoint.Value = (known?.received_love_point_this_month ?? 0).ToString();
        mTextUserID.Value = UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_USERID_INITIAL) + known?.pseudo_user_id;
    }

    private void SetSpiritIcon()
    {
        // The deck needs at least as many entries as there are slots, since the loop indexes it by
        // slot.
        var deck = Player.GetArraySpiritDeckParameter();
        for (int i = 0; i < mSpirits.Length; i++)
        {
            // The click handler needs its own copy. A for loop shares one i among its lambdas, so
            // after the loop each would open index 3.
            int slot = i;
            // A slot for which Show returns no icon gets no status and no listener.
            if (FriendSpirits.Show(mSpirits[i], deck[i].mSpiritId) is not { } icon) continue;
            icon.SetStatus(deck[i], deck);
            icon.SetFuncButtonIconSpirit(() => OpenSpiritStatus(slot));
        }
    }

    private static void OpenSpiritStatus(int index)
    {
        if (UIManager.Open<UISpiritStatusManager>() is not { } window) return;
        // Fetches the deck again at the tap, so the window shows the spirit that is in the slot by
        // then. If the window can't be opened, nothing happens.
        var deck = Player.GetArraySpiritDeckParameter();
        window.GetSpiritStatusController().SetStateNormal();
        window.GetSpiritStatusController().SetSpiritParam(deck[index], UISpiritStatusController.ListOf(deck));
    }

    private void OnClickCopyButton()
    {
        // Copies the text as shown, so the prefix before the ID is copied too.
        SystemFunctions.CopyText(mTextUserID.Value);
        FriendUIUtility.Tell(UIManager.GetCommonUIText(ID_UI_TEXT_FRIEND_MENU_DIALOG_COPY));
    }
}
