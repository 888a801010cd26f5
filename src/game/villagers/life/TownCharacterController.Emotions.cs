using static Quorel.CEffectDefine;

namespace Quorel;

/// <summary>
/// What a character has on its mind, as one balloon over its head that stays, and what it feels for a moment, as an effect.
/// Each is made when it is first needed, then shown and hidden.
/// </summary>
public sealed partial class TownCharacterController
{
    private const string HEAD = "Reference/Top_Fix";

    /// <summary>By how much a balloon makes the character taller for a finger.</summary>
    private const float BALLOON_HEIGHT = 1;

    /// <summary>By the first values of <see cref="EMOTION"/>.</summary>
    internal static readonly string[] Balloons =
        ["UI_Balloon_ExclamationPoint", "UI_Balloon_Live", "UI_Balloon_Love", "UI_Balloon_Pop"];

    /// <summary>What the objects are called, by <see cref="EMOTION"/>.</summary>
    private static readonly string[] emotionNames =
    [
        "UI_Balloon_ExclamationPoint", "UI_Balloon_Live", "UI_Balloon_Love", "UI_Request_Balloon",
        "Heart_Emotion", "Look_Emotion", "Exclamation_Emotion",
    ];

    private readonly SceneObject?[] mEmotions = new SceneObject?[(int)EMOTION.MAX];
    private float mBodyHeight;
    private bool mIsEmotionActive, mIsLovelity;

    private enum EMOTION { QUEST, SETTLE, LOVE, REQUEST, HEART, LOOK, EXCLAMATION, MAX }

    /// <summary>The character would like to live here.</summary>
    public bool mIsSettle { get; set; }

    /// <summary>It has a quest to offer.</summary>
    public bool mIsTrouble { get; set; }

    /// <summary>It waits for news of a quest.</summary>
    public bool mIsAchieve { get; set; }

    /// <summary>It has a wish.</summary>
    public bool mIsRequest { get; set; }

    /// <summary>It likes the player better than before and hasn't said so yet.</summary>
    public bool mIsLovelityLevelUp { get; set; }

    /// <summary>Lets the character show its heart when it waits next.</summary>
    public void SetIsLovelity(bool is_lovelity) => mIsLovelity = is_lovelity;

    /// <summary>The player has found the villager a house.</summary>
    public void DecideLiveHome()
    {
        mIsSettle = false;
        mManager?.DecideLiveHome(mCharacterId);
    }

    /// <summary>The player has done what the villager asked for.</summary>
    public void CompleteRequest()
    {
        mIsRequest = false;
        Hide(EMOTION.REQUEST);
        mManager?.CompleteRequest(mCharacterId);
    }

    /// <summary>Asks anew whether the villager wishes for something.</summary>
    public void ReCheckRequest()
    {
        if (mManager is not null) mIsRequest = mManager.CheckRequest(mCharacterId);
    }

    public void CheckLovelityLevelUp()
    {
        if (mManager is not null) mIsLovelityLevelUp = mManager.CheckIsLovelityLevelUp(mCharacterId);
    }

    public void CheckQuestEmotion()
    {
        if (mManager is null) return;
        mIsTrouble = mManager.CheckQuestEnable(mCharacterId);
        mIsAchieve = mManager.CheckQuestAchieved(mCharacterId);
    }

    /// <summary>Shows the most important thing on the character's mind.</summary>
    public void SetResidentEmotion()
    {
        if (!mIsEmotionActive) return;
        if (mIsTrouble || mIsAchieve) ShowBalloon(EMOTION.QUEST);
        else if (mIsSettle) ShowBalloon(EMOTION.SETTLE);
        else if (mIsLovelityLevelUp) ShowBalloon(EMOTION.LOVE);
        else if (mIsRequest) ShowBalloon(EMOTION.REQUEST);
    }

    /// <summary>Hides all that the character shows.</summary>
    public void ReleaseEmotion()
    {
        for (var emotion = EMOTION.QUEST; emotion < EMOTION.MAX; emotion++) Hide(emotion);
        SetTouchHeight(mBodyHeight);
        mFace.Mood = CharacterFace.MOOD.CALM;
    }

    /// <summary>Hides it, and what would come too.</summary>
    public void StopEmotion()
    {
        mIsEmotionActive = false;
        ReleaseEmotion();
    }

    public void ReStartEmotion()
    {
        mIsEmotionActive = true;
        CheckQuestEmotion();
        SetResidentEmotion();
    }

    public void DestroyEmotion()
    {
        mIsEmotionActive = false;
        foreach (var emotion in mEmotions) emotion?.Destroy();
    }

    public void SetHeartEmotion()
    {
        ShowEffect(EMOTION.HEART, static () => EffectManager.Play(EFFECT_ENUM.CHARACTER_HEART), loops: false);
        mFace.Mood = CharacterFace.MOOD.GLAD;
    }

    private void SetLookEmotion() =>
        ShowEffect(EMOTION.LOOK, static () => EffectManager.Play(EFFECT_ENUM.CHARACTER_WAIWAI), loops: true);

    private void SetExclamationEmotion()
    {
        ShowEffect(EMOTION.EXCLAMATION, static () => EffectManager.Play(TownCharacterManager.EXCLAMATION), loops: false);
        mFace.Mood = CharacterFace.MOOD.AMAZED;
    }

    private void ShowBalloon(EMOTION emotion)
    {
        SetTouchHeight(mBodyHeight + BALLOON_HEIGHT);
        ref var balloon = ref mEmotions[(int)emotion];
        if (balloon.Exists())
        {
            balloon.IsActive = true;
            return;
        }
        string path = DefineResource.PATH_PREFAB_UI_MYTOWN + Balloons[(int)emotion];
        if (ResourceLoader.GetDataAsSceneObject(path) is not { } template) return;
        balloon = Scene.Instantiate(template, UIManager.GetMaskPanel());
        balloon.Name = emotionNames[(int)emotion];
        balloon.GetOrAdd<UIBalloonController>().mObjectTarget = Object.Find(HEAD);
        // Windows stand before the town and all that is in it.
        balloon.MoveToBack();
    }

    private void ShowEffect(EMOTION emotion, Func<SceneObject?> play, bool loops)
    {
        ref var effect = ref mEmotions[(int)emotion];
        if (effect.Exists())
        {
            effect.IsActive = true;
            EffectManager.Play(effect);
            return;
        }
        effect = play();
        if (effect is null) return;
        effect.Name = emotionNames[(int)emotion];
        effect.SetParent(Object.Find(HEAD));
        effect.LocalPosition = Vector3.Zero;
        foreach (var particles in effect.GetAllBelow<ParticleSystem>(includeHidden: true)) particles.Loops = loops;
    }

    private void Hide(EMOTION emotion)
    {
        if (mEmotions[(int)emotion] is { } item && item.Exists()) item.IsActive = false;
    }

    /// <summary>A balloon is touched like the one who shows it.</summary>
    private void SetTouchHeight(float height)
    {
        mSelfCollider.Height = height;
        mSelfCollider.Centre = new(0, height / 2, 0);
    }
}
