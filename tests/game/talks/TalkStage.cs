/*
 * Turns the words of a road script into actions on the running town through one table, which Do
 * looks up. The actions reach the player and the event windows through properties that are read at
 * the time of the call, so they follow the current scene and language. EventOf prepares the quest
 * that a window shows, and OnStep keeps the story from interrupting before it listens for the next
 * word.
 */
using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>
/// Prepares the town for conversations: a word gives the player what a talk needs, or opens one of the windows of quests.
/// </summary>
public sealed class TalkStage : WordStage
{
    private const CTutorialData.TUTORIAL_TYPE WayToTheWorld = CTutorialData.TUTORIAL_TYPE.TUTORIAL_WORLD_01;

    /// <summary>
    /// Shared by "point" and "point-no-more", so that cover and arrow are destroyed through the
    /// manager that created them.
    /// </summary>
    private static readonly TutorialManager pointer = new();

    private static readonly Dictionary<string, Action> words = new()
    {
        ["treasures"] = static () => Player.NetworkRequestAddUserItems(
            [.. ((int[])[7001, 7002, 7003, 7004, 6001]).Select(static item => new UserItem { item_id = item, num = 3 })], null),
        ["offer"] = static () => Events.OpenAcceptWindow(EventOf(101)),
        ["report"] = static () => Events.OpenResultWindow(EventOf(101)),
        ["begin"] = static () => Events.OpenAcceptProductionWindow(EventOf(101)),
        ["clear"] = static () => Events.OpenResultProductionWindow(EventOf(101)),
        ["four"] = static () => Events.SetChoicesButton(4, Long[..40], "Yes", "No", Long[..20]),
        ["long"] = static () => Events.OpenMessageTalkWindow(Long, 301, 2),
        ["popup"] = static () => new TutorialManager().Open(CTutorialData.TUTORIAL_TYPE.TUTORIAL_VILLAGER_01, null, false),
        ["point"] = static () =>
        {
            pointer.CreateCover(372, -220, 180, 64);
            pointer.CreateArrow(372, -182, 1, -1);
        },
        ["point-no-more"] = static () =>
        {
            pointer.DestroyCover();
            pointer.DestroyArrow();
        },
        ["talk"] = static () =>
        {
            // Needs the town scene with villager 101 standing in it; at home or elsewhere the
            // lookup ends in a null reference.
            var town = Scene.Find("MyTownManager")!.Get<MyTownManager>()!;
            town.TouchTownObject(town.GetTownCharacterManager().GetAnchorSceneObject(101)!.Get<Collider>()!);
        },
        ["spirits"] = static () =>
        {
            // Set before the scene changes, and the same id that "check-heard" asks about.
            Player.SetSpiritTalkId(1);
            SceneStateManager.ChangeScene(DefineScene.SCENE.SPIRIT_TALK);
        },
        ["check-heard"] = static () => Assert.True(Player.IsSpiritTalkChecked(1)),
    };

    private static PlayerDataManager Player => PlayerManager.GetPlayerDataManager()!;

    /// <summary>
    /// "four" cuts 40 and 20 characters from this, so the text of either language must keep at
    /// least 40 or the slice throws.
    /// </summary>
    private static string Long => GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN
        ? "The button that held up the sky has rolled under the sofa of the world, and somebody with very long arms will have to fetch "
            + "it before the clouds slide down on one side and the geese get muddled about which way is up."
        : "空をとめていたボタンが、世界のソファの下にころがってしまったので、とても長い腕のだれかが、雲がかたほうへずれて、がんたちが上と下を"
            + "まちがえる前に、ひろいに行かなくてはならないのです。";

    private static EventUIManager Events
    {
        get
        {
            var events = Scene.Find("EventUIManager")!.GetOrAdd<EventUIManager>();
            events.LoadResource();
            return events;
        }
    }

    protected internal override void OnStep()
    {
        // The story would lead the player out of the town at once.
        if (PlayerManager.GetPlayerDataManager() is { } player && !player.IsTutorialComplete(WayToTheWorld))
            player.SetTutorialCompleteFlag(WayToTheWorld, true);
        Listen();
    }

    /// <summary>
    /// A word that isn't in the table throws KeyNotFoundException, which shows a misspelt script at
    /// once.
    /// </summary>
    protected override void Do(string word) => words[word]();

    /// <summary>
    /// Only a disabled quest is enabled; any other status stays. After "offer" has enabled quest
    /// 101, "report" finds it enabled and leaves it so, and the event takes whatever progress the
    /// quest has then.
    /// </summary>
    private static PlayerEventParameter EventOf(int quest)
    {
        if (Player.GetQuestParamById(quest).mStatus == QUEST_STATUS.QUEST_DISABLE)
            Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_ENABLE);
        var param = new PlayerEventParameter();
        param.InitializeQuest(quest, DefineEvent.MODE.REAL, 101, Player.GetQuestProgressById(quest), DefineScene.SCENE.NONE);
        return param;
    }
}
