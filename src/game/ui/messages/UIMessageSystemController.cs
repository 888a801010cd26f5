using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// What a shopkeeper or a spirit says in a feature's own window, one message at a time. The feature shows, fills and hides it,
/// and asks with <see cref="IsWait"/> whether the message is complete.
/// </summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Message_System")]
public sealed class UIMessageSystemController : UISpeechController
{
    private readonly StateManager<UI_MESSAGE_MENU_STATE> mStateManager = new();

    /// <summary>A comment without a speaker is a low strip, which leaves room for what it is about.</summary>
    [Child] private readonly UIAnimator mAnimator = null!;

    private string mMessage = "";
    private bool mIsWriting;

    public UIMessageSystemController()
    {
        mStateManager.Initialize();
        mStateManager.RegistState(UI_MESSAGE_MENU_STATE.WRITING, ProcessWriting);
        mStateManager.RegistState(UI_MESSAGE_MENU_STATE.WAIT, static () => { });
        mStateManager.SetInitState(UI_MESSAGE_MENU_STATE.WRITING);
    }

    public enum UI_MESSAGE_MENU_STATE
    {
        NONE = -1,
        WRITING = 0,
        WAIT = 1,
    }

    public override void SetMessageType(UI_MESSAGE_TYPE message_type)
    {
        if (message_type == UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF) CharacterId = -1;
        base.SetMessageType(message_type);
        LayOut();
    }

    public void SetCharacter(int character_id)
    {
        CharacterId = character_id;
        ShowPicture(character_id);
        SetCharacterName(CCharacterData.GetData(character_id).mCharacterNameId);
    }

    public void SetCharacter(CCharacterDefine.CHARACTER_ENUM character_define) =>
        SetCharacter(CCharacterDefine.GetData((int)character_define).mCharacterId);

    public void SetMessageSpirit(int spirit_id) => TakeSpirit(spirit_id);

    /// <summary>Takes a message, which <see cref="SetWriting"/> or <see cref="SetWait"/> then shows.</summary>
    public void SetMessage(string? message)
    {
        mMessage = UIManager.ConvertTagText(message) ?? "";
        // Who has asked for the writing first gets this message written.
        if (mIsWriting) Begin(mMessage);
        else ShowWhole("");
    }

    /// <summary>Writes the message from its beginning.</summary>
    public void SetWriting()
    {
        mIsWriting = true;
        Begin(mMessage);
        mStateManager.SetNextState(UI_MESSAGE_MENU_STATE.WRITING);
    }

    /// <summary>Shows the whole message at once.</summary>
    public void SetWait()
    {
        mIsWriting = false;
        ShowWhole(mMessage);
        StopSE();
        mStateManager.SetNextState(UI_MESSAGE_MENU_STATE.WAIT);
    }

    /// <summary>Tells at once about the thing that the window shows.</summary>
    public void Describe(string? description)
    {
        SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF);
        SetMessage(description);
        SetWait();
    }

    /// <summary>Lets somebody say a word to the player who comes in.</summary>
    public void Greet(CCharacterDefine.CHARACTER_ENUM person, string greeting)
    {
        SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT);
        SetCharacter(person);
        SetMessage(greeting);
        SetWriting();
    }

    /// <summary>Shows until the next message that a touch goes on.</summary>
    public void AskForTouch() => ShowNext(true);

    public bool IsWait() => mStateManager.GetStateEnum() == UI_MESSAGE_MENU_STATE.WAIT;

    protected override void OnEnabled() => LayOut();

    protected override void OnStep() => mStateManager.Update();

    private void LayOut() => mAnimator?.Play(MessageType == UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF
        ? "UI_Message_System_Controller_Comment" : "UI_Message_System_Controller_Speech");

    private void ProcessWriting()
    {
        if (mMessage.Length == 0) SetWait();
        else if (!mStateManager.IsRegistNextState() && Write()) SetWait();
    }
}
