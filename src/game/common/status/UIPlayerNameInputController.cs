/*
 * Lets the player type a name for the character or for the town, one at a time, with mState saying
 * which. SetNameInput and SetTownNameInput both go through Ask, which fills the field and opens
 * the keyboard. The input field's controller and the OK button both end in SetEndEditName, which
 * writes to the record. Initialize must have connected them before anything is asked.
 */
using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineText.TEXT_CALL_DEFINITION;

namespace Quorel;

/// <summary>Asks for a name and writes it into the player's record at once.</summary>
[Child("Name/Text_Title", Text = UI_TEXT_NAMEINPUT_TITLE)]
[Child("Name/Text_Notice", Text = UI_TEXT_NAMEINPUT_INFORMATION)]
[Child("Name/Button_OK/Text_Button", Text = ID_UI_TEXT_0000009)]
public sealed class UIPlayerNameInputController : UIWindowController
{
    [Child("Character")] private readonly SceneObject mObjectCharacter = null!;
    [Child("MyTown")] private readonly SceneObject mObjectMyTown = null!;
    [Child("Name/InputField_Name")] private readonly InputField mInputFieldName = null!;
    [Child("Name/InputField_Name")] private readonly UIInputFieldController mInputFieldController = null!;
    [Child("Name/InputField_Name/Text_Default")] private readonly Text mTextNameDefault = null!;
    [Child("Name/Button_OK", Sound = CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_ENTER_03)]
    private readonly UIButtonController mButtonControllerOK = null!;
    private INPUT_STATE mState;

    public enum INPUT_STATE
    {
        PLAYER = 0,
        TOWN = 1,
    }

    public override void Initialize()
    {
        base.Initialize();
        mInputFieldController.Initialize(mInputFieldName.CharacterLimit);
        // The name typed on the keyboard goes to the record through this action, without waiting
        // for OK.
        mInputFieldController.SetReflectionTouchKeyBoardAction(SetEndEditName);
        mButtonControllerOK.SetListenerOnClick(OnClickOK);
    }

    /// <summary>Asks for the name of the player's character.</summary>
    public void SetNameInput() => Ask(INPUT_STATE.PLAYER, UIManager.GetCodeText(TEXT_DEFAULT_PLAYER_NAME));

    public void SetTownNameInput() => Ask(INPUT_STATE.TOWN, UIManager.GetCodeText(TEXT_DEFAULT_TOWN_NAME));

    /// <summary>Keeps a name and shows what has become of it.</summary>
    public void SetEndEditName(string name)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        if (mState == INPUT_STATE.TOWN) player.SetPlayerTownName(name);
        else player.SetPlayerCharacterName(name);
        // The name is read back from the record, so the field shows what was kept even if that
        // differs from what was typed.
        mInputFieldName.Value = mState == INPUT_STATE.TOWN ? player.GetPlayerTownName() : player.GetPlayerCharacterName();
    }

    public void OnClickOK()
    {
        UIManager.Close(DefineUI.UI_CALL_DEFINITION.NAME_INPUT);
        // Storing the field's value here also keeps the usual name when the player presses OK
        // without typing.
        SetEndEditName(mInputFieldName.Value);
    }

    private void Ask(INPUT_STATE state, string usual)
    {
        // The state is set before the keyboard opens, because SetEndEditName picks the record's
        // entry by it.
        mState = state;
        mObjectCharacter.IsActive = state == INPUT_STATE.PLAYER;
        mObjectMyTown.IsActive = state == INPUT_STATE.TOWN;
        mTextNameDefault.Value = mInputFieldName.Value = usual;
        mInputFieldController.OpenKeyBoard(replaces: true);
    }
}
