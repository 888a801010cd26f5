/*
 * Plays one spirit talk from beginning to end. ResourceLoad picks the talk and asks for its text
 * and pictures; once they are loaded, SetUpSpiritTalk reads the text, prepares the skip button and
 * starts Play. That routine runs background, title, stage and speech one after the other, handing
 * over to TakeStage and Speak, and ends in Leave, which notes the talk and changes the scene. Skip
 * only cuts the speech short, so the closing animations and Leave still run.
 */
using System.Collections;
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.DefineResource;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// One to three spirits talk with each other: a background opens, a card names the talk, the spirits come in and speak in turn.
/// The player can leave at any time. What was heard to its end or left counts as heard.
/// </summary>
public sealed class SpiritTalkGameManager : Component
{
    public const string Background = PATH_PREFAB_UI_SPIRIT + "UI_SpiritTalkBG", Stage = PATH_PREFAB_UI_SPIRIT + "UI_SpiritTalk";

    /// <summary>
    /// In the order of the talk data without its empty places. The speaker numbers in the text
    /// count along this list from 1.
    /// </summary>
    private readonly List<int> mListSpiritId = [];
    /// <summary>
    /// Filled by TakeStage in the same order as mListSpiritId, so one index means the same spirit
    /// in both.
    /// </summary>
    private readonly List<UISpiritTalkController> mListSpiritTalkController = [];
    private CSpiritTalkData.SSpiritTalkData talk;
    private bool isSkipped;

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// Used for loading and for fetching, so both name the same resource. It reads talk, which must
    /// therefore be set first.
    /// </summary>
    private string TextPath => talk.mTextPath + BinaryDataSetter.GetModifier();

    public void ResourceLoad()
    {
        talk = CSpiritTalkData.GetData(Player.GetSpiritTalkId());
        ResourceLoader.Load(TextPath);
        foreach (int spirit in (ReadOnlySpan<int>)[talk.mSpiritId1, talk.mSpiritId2, talk.mSpiritId3])
        {
            // Ids below 0 are empty places: 5, -1 and 8 make a talk of two spirits, 5 and 8.
            if (spirit < 0) continue;
            mListSpiritId.Add(spirit);
            UIManager.LoadSpriteSpiritImage(spirit);
        }
    }

    public void SetUpSpiritTalk()
    {
        CSpiritTalkText.Clear();
        CSpiritTalkText.Setup(ResourceLoader.GetDataAsTextAsset(TextPath));
        SoundManager.PlayBGM(talk.mSoundBgmResourceId, 0);
        var skip = UIManager.GetButtonSkip();
        var button = skip.Find("Controller/Button")!.GetOrAdd<UIButtonController>();
        button.Initialize();
        button.SetSoundSE(COMMON_SE_ENTER_01);
        button.SetListenerOnClick(Skip);
        // Hidden until the spirits have come in; Play shows it just for the time of the speech.
        skip.IsActive = false;
        StartRoutine(Play(skip));
    }

    private void Skip()
    {
        // Both steps are needed: the flag ends the loop over the lines, and closing the window
        // ends the wait that Speak is in at that moment.
        isSkipped = true;
        UIManager.Close(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW);
    }

    private IEnumerator Play(SceneObject skip)
    {
        FadeSystem.SetEnable(false);
        var panel = UIManager.GetMaskPanel();
        var background = UIManager.Make(Background, "UI_SpiritTalkBG", panel).Find("Controller")!.Get<UIAnimator>()!;
        yield return null;
        while (background.StateName == "UI_SpiritTalkBG_Controller_In") yield return null;

        var title = UIManager.Place<UISpiritTalkTitleController>(UISpiritTalkTitleController.Template, "UI_SpiritTalk_Title");
        title.SetTitle(CSpiritTalkTitleText.GetData(talk.mSpiritTalkTitleId).mSpiritTalkTitle ?? "");
        while (title.Object.IsActive) yield return null;

        // With a wrong number of spirits the speech is left out, but the background still closes
        // and Leave still runs, so the player isn't stuck here.
        if (TakeStage(UIManager.Make(Stage, "UI_SpiritTalk", panel).Find("Controller")!))
        {
            while (!mListSpiritTalkController.TrueForAll(static s => s.IsTalking())) yield return null;
            // The stage was made after the button, so the button is moved in front of it to be
            // seen and tapped.
            skip.MoveToFront();
            skip.IsActive = true;
            yield return StartRoutine(Speak());
            skip.IsActive = false;
            foreach (var spirit in mListSpiritTalkController) spirit.SetClosing(mListSpiritTalkController.Count > 2);
            while (mListSpiritTalkController.TrueForAll(static s => s.Object.IsActive)) yield return null;
        }
        background.Play("UI_SpiritTalkBG_Controller_Out");
        // Lets a frame pass after Play before the time of the animation is read.
        yield return null;
        while (background.NormalisedTime < 1) yield return null;
        Leave();
    }

    /// <summary>Lets the spirits come in, each to its place.</summary>
    private bool TakeStage(SceneObject stage)
    {
        // All three places are fetched and initialised, even if fewer are used, because the unused
        // ones have to be switched off below.
        var (centre, left, right) = (Slot("Spirit_C"), Slot("Spirit_L"), Slot("Spirit_R"));
        // The order decides who stands where: a single spirit is in the centre, two stand left and
        // right, and of three the first takes the centre.
        UISpiritTalkController[]? places = mListSpiritId.Count switch
        {
            1 => [centre],
            2 => [left, right],
            3 => [centre, left, right],
            _ => null,
        };
        // With no valid arrangement, this switches off all three places.
        foreach (var slot in (ReadOnlySpan<UISpiritTalkController>)[centre, left, right])
            slot.Object.IsActive = places is not null && Array.Exists(places, p => p.Is(slot));
        if (places is null)
        {
            SystemLog.OutputLogError("精霊会話に参加する精霊の数が不正です.");
            return false;
        }
        stage.Get<UIAnimator>()!.Play("UI_SpiritTalk_Position_Controller_" + (places.Length == 2 ? "Two" : "Normal"));
        for (int i = 0; i < places.Length; i++)
        {
            places[i].SetSpirit(mListSpiritId[i]);
            places[i].SetOpening(places.Length > 2);
            mListSpiritTalkController.Add(places[i]);
        }
        return true;

        UISpiritTalkController Slot(string name)
        {
            var slot = stage.Find(name)!.GetOrAdd<UISpiritTalkController>();
            slot.Initialize();
            return slot;
        }
    }

    /// <summary>Lines of one spirit that follow on each other are pages of one talk.</summary>
    private IEnumerator Speak()
    {
        for (int line = 0; line < CSpiritTalkText.Length && !isSkipped;)
        {
            int speaker = CSpiritTalkText.GetData(line).mSpiritIndex;
            var window = UIManager.Open<UIMessageSystemTalkManager>()!.GetMessageSystemTalkController();
            for (; line < CSpiritTalkText.Length && CSpiritTalkText.GetData(line).mSpiritIndex == speaker; line++)
                window.AddMessage(CSpiritTalkText.GetData(line).mText);
            // Speaker numbers start at 1 and are held within the list: with two spirits, 0 gives
            // the first and 4 the second.
            window.SetMessageSpirit(mListSpiritId[Math.Clamp(speaker - 1, 0, mListSpiritId.Count - 1)]);
            window.SetStateWriting();
            // Here the number isn't clamped, so a speaker outside the list, such as 0, marks none
            // of the spirits as talking.
            for (int i = 0; i < mListSpiritTalkController.Count; i++)
                mListSpiritTalkController[i].SetTalkingColor(i == speaker - 1);
            while (!UIManager.IsClosed(UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW)) yield return null;
        }
    }

    /// <summary>What is heard for the first time leads back to the town, else the player goes where he came from.</summary>
    private void Leave()
    {
        FadeSystem.SetContinueFlag(false);
        // Must be asked before the talk is added below, or each talk would seem known and the way
        // to the town would never be taken.
        bool isKnown = Player.IsSpiritTalkChecked(talk.mSPIRIT_TALK_ID);
        Player.AddSpiritTalkChecked(talk.mSPIRIT_TALK_ID);
        SceneStateManager.ChangeScene(isKnown ? SceneStateManager.GetSceneLevelPrev() : DefineScene.SCENE.MYTOWN);
    }
}
