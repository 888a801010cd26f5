using static Quorel.CTutorialData;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// Says one page after another. A touch completes the page that is being written, or goes on; the last touch closes the window,
/// unless the layout ends with <see cref="UIButtonMessageController"/>. Who opens it lays it out, adds the pages and names the
/// speaker last: that begins the talk as soon as the pictures are loaded.
/// </summary>
public sealed class UIMessageSystemTalkController : UISpeechController
{
    private readonly StateManager<UI_MESSAGE_TALK_STATE> mStateManager = new();
    private readonly List<string> mListMessage = [];
    [Child] private readonly SceneObject mObjectController = null!;
    private UIButtonMessageController mUIButtonMessageController = null!;
    private Action? mFuncClose;
    private int mMessageIndex;
    private TUTORIAL_TYPE mTutorialType = TUTORIAL_TYPE.MAX;
    private string? mCharacterName;

    public enum UI_MESSAGE_TALK_STATE
    {
        NONE = -1,
        LOADING = 0,
        WRITING = 1,
        WAIT = 2,
        MESSAGE_BUTTON = 3,
    }

    protected override UI_MESSAGE_TYPE LastType => UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT_WITH_BUTTON;

    private bool IsSaid => mMessageIndex >= mListMessage.Count;

    /// <summary>A question stays beside its answers until the touch that chooses one.</summary>
    private bool IsAsking => IsSaid && UIManager.IsLoaded(UI_CALL_DEFINITION.CHOICES) && !UIManager.IsClosed(UI_CALL_DEFINITION.CHOICES);

    public override void Initialize()
    {
        base.Initialize();
        mStateManager.Initialize();
        mStateManager.RegistState(UI_MESSAGE_TALK_STATE.LOADING, ProcessLoading);
        mStateManager.RegistState(UI_MESSAGE_TALK_STATE.WRITING, ProcessWriting);
        mStateManager.RegistState(UI_MESSAGE_TALK_STATE.WAIT, ProcessWait);
        mStateManager.RegistState(UI_MESSAGE_TALK_STATE.MESSAGE_BUTTON, static () => { });
        mStateManager.SetInitState(UI_MESSAGE_TALK_STATE.LOADING);
        mUIButtonMessageController = UIManager.Place<UIButtonMessageController>(
            UIButtonMessageController.Template, "UI_Button_Message");
        mUIButtonMessageController.Object.IsActive = false;
    }

    /// <summary>Puts the picture on the side from which the speaker looks into the picture.</summary>
    public void SetMessageTypeByDirection(
        float position_x, float position_y, float position_z, float direction_x, float direction_y, float direction_z)
    {
        var place = new Vector3(position_x, position_y, position_z);
        var ahead = place + new Vector3(direction_x, direction_y, direction_z);
        bool looksLeft = Camera.Main is { } camera && camera.WorldToScreen(ahead).X < camera.WorldToScreen(place).X;
        SetMessageType(looksLeft ? UI_MESSAGE_TYPE.MESSAGE_CHARACTER_RIGHT : UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT);
    }

    /// <summary>Names the speaker, and begins when everything is loaded.</summary>
    public void SetCharacter(int character_id)
    {
        CharacterId = character_id;
        SpiritId = -1;
        if (MessageType >= UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT) UIManager.LoadSpriteCharacterBodyImage(character_id);
        if (MessageType == UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT_WITH_BUTTON)
            UIManager.LoadSpriteCharacterBodyImage(CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId);
        SetStateLoading();
    }

    /// <inheritdoc cref="SetCharacter"/>
    public void SetMessageSpirit(int spirit_id)
    {
        if (TakeSpirit(spirit_id)) SetStateLoading();
    }

    /// <summary>Adds a page.</summary>
    public void AddMessage(string? message) => mListMessage.Add(UIManager.ConvertTagText(message) ?? "");

    /// <summary>A name for the next page, in place of the speaker's own; other players may have written both.</summary>
    public void SetCharacterName(string character_name) => mCharacterName = character_name;

    /// <summary>Runs once, when the player has read the last page.</summary>
    public void SetFuncClose(Action? action) => mFuncClose = action;

    public void SetButtonPresentActive(bool b) => mUIButtonMessageController.SetButtonPresentActive(b);

    public void SetButtonPresentInteractable(bool b) => mUIButtonMessageController.SetButtonPresentInteractable(b);

    public void SetButtonWishActive(bool b) => mUIButtonMessageController.SetButtonWishActive(b);

    public void SetButtonWishInteractable(bool b) => mUIButtonMessageController.SetButtonWishInteractable(b);

    public void SetButtonConfirmationActive(bool b) => mUIButtonMessageController.SetButtonConfirmationActive(b);

    public void SetButtonConfirmationInteractable(bool b) => mUIButtonMessageController.SetButtonConfirmationInteractable(b);

    public void SetFuncPresent(Action? action) => mUIButtonMessageController.SetFuncButtonPresent(action);

    public void SetFuncWish(Action? action) => mUIButtonMessageController.SetFuncButtonWish(action);

    public void SetFuncConfirmation(Action? action) => mUIButtonMessageController.SetFuncButtonConfirmation(action);

    public void SetFuncOutside(Action? action) => mUIButtonMessageController.SetFuncOutside(action);

    /// <summary>Something to be explained before the buttons appear.</summary>
    public void SetupTutorial(TUTORIAL_TYPE tutorial_type) => mTutorialType = tutorial_type;

    public void SetStateLoading()
    {
        mObjectController.IsActive = false;
        mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.LOADING);
    }

    /// <summary>Begins the page that comes next.</summary>
    public void SetStateWriting()
    {
        if (IsSaid)
        {
            // Nobody gets stuck before an empty window.
            Finish();
            return;
        }
        mObjectController.IsActive = true;
        bool isOwnName = mCharacterName is null or "";
        if (SpiritId >= 0)
        {
            ShowName(Names.Spirit(SpiritId));
        }
        else if (CharacterId >= 0)
        {
            ShowPicture(CharacterId);
            if (isOwnName) SetCharacterName(CCharacterData.GetData(CharacterId).mCharacterNameId);
            else ShowName(mCharacterName, hasTags: false);
            mCharacterName = null;
        }
        else
        {
            ShowName("");
        }
        Begin(mListMessage[mMessageIndex], hasTags: isOwnName);
        mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.WRITING);
    }

    public void SetStateWait()
    {
        StopSE();
        mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.WAIT);
    }

    public void SetStateMessageButton()
    {
        ShowNext(!mUIButtonMessageController.HasButtons);
        if (mTutorialType == TUTORIAL_TYPE.MAX)
        {
            mUIButtonMessageController.SetStateOpen();
        }
        else
        {
            mUIButtonMessageController.SetStateTutorial(mTutorialType);
            mUIButtonMessageController.SetFuncTutorialClose(() =>
            {
                PlayerManager.GetPlayerDataManager()!.SetTutorialCompleteFlag(mTutorialType, true);
                mTutorialType = TUTORIAL_TYPE.MAX;
            });
        }
        mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.MESSAGE_BUTTON);
    }

    /// <summary>Shows or hides the buttons while the talk waits.</summary>
    public void SetButtonMessageActive()
    {
        mStateManager.SetNextState(UI_MESSAGE_TALK_STATE.WAIT);
        bool isShown = !mUIButtonMessageController.Object.IsActive;
        mUIButtonMessageController.Object.IsActive = isShown;
        mUIButtonMessageController.Enabled = !isShown;
    }

    protected override void OnStep() => mStateManager.Update();

    protected override void OnDisabled()
    {
        StopSE();
        ShowWhole("");
        ShowName("");
        SetNewIconActive(false);
        MessageType = UI_MESSAGE_TYPE.NONE;
        CharacterId = SpiritId = -1;
        mListMessage.Clear();
        mMessageIndex = 0;
        if (mUIButtonMessageController.Exists()) mUIButtonMessageController.Object.IsActive = false;
    }

    private void ProcessLoading()
    {
        if (ResourceLoader.IsEndAll()) SetStateWriting();
    }

    private void ProcessWriting()
    {
        if (!Write())
        {
            if (InputManager.IsClick(0)) Hurry();
            return;
        }
        mMessageIndex++;
        ShowNext(!IsAsking);
        SetStateWait();
        if (MessageType == UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT_WITH_BUTTON && IsSaid) SetStateMessageButton();
    }

    private void ProcessWait()
    {
        if (!InputManager.IsClick(0)) return;
        if (!IsSaid) SetStateWriting();
        else if (!IsAsking) Finish();
    }

    private void Finish()
    {
        var closed = mFuncClose;
        mFuncClose = null;
        closed?.Invoke();
        // The action may have had more to say.
        if (IsSaid) UIManager.Close(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW);
    }
}
