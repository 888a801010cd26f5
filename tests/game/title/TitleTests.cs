/*
 * Plays the transfer of an account through the title's own windows, over several starts of the
 * game in one folder. IssueKeys leaves a save that is ready to leave, together with its keys and
 * belongings; later starts enter the keys or take the account back. Each game has to be disposed
 * of before the next one starts on the same files. The last test changes the record directly and
 * checks how the title's ChangeScene mends it.
 */
using static Quorel.BinaryDataSetter;
using static Quorel.CQuestEnum;
using static Quorel.CTutorialData.TUTORIAL_TYPE;
using static Quorel.DefineScene;

namespace Quorel.Tests.Game;

/// <summary>What the title does to the record: transfers by touches, and the order that it makes before the town.</summary>
public sealed class TitleTests : SavedGameTest
{
    private const string Read = "UI_Window_Dialog_02/Controller/Button_Center";
    private const string Agree = "UI_Window_Dialog_02/Controller/Button_OK";

    private static string Failure => UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_DIALOG_02_MOVING_FAILED);

    [Fact]
    public void KeysBringTheAccountOnceAndWrongOnesChangeNothing()
    {
        // The second call issues a new pair, which leaves the first as the wrong keys for the
        // newcomer below.
        var (formerKey, formerWord, _) = IssueKeys();
        var (passkey, password, belongings) = IssueKeys();
        // Without the saves the next start makes a new player, while the server's database in the
        // same folder still knows the account.
        foreach (string save in Directory.GetFiles(Data, "*.json")) File.Delete(save);
        using (var newcomer = Start())
        {
            Player.SetLanguageType(LANGUAGE_TYPE.EN);
            // Noted before the failed attempt, which must leave the newcomer's own account in
            // place.
            long own = Player.GetUserId();
            Tap(newcomer, "UI_Title/Controller/Warning/Button_OK");
            Enter(newcomer, formerKey, formerWord);
            Assert.True(IsShown(Failure));
            Assert.Equal(own, Player.GetUserId());
        }

        using var game = Start();
        Assert.Equal(LANGUAGE_TYPE.EN, GameMain.LANGUAGE);
        Tap(game, "UI_Title/Controller/Warning/Button_OK");
        Enter(game, "E" + passkey, "E" + password);
        // The name that IssueKeys gave the character, so the account was found.
        Assert.True(IsShown("Popo"));
        Tap(game, Read);
        Assert.Equal(belongings, Belongings.AgreedIn(game));
        // The save on disk must already hold the account, not only the running game.
        Assert.Equal(belongings, Belongings.Of(File.ReadAllBytes(Save)));

        Enter(game, passkey, password);
        Assert.True(IsShown(Failure));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAccountThatWasReadyToLeaveIsTakenBack(bool hasServerLostTheKeys)
    {
        var (_, _, belongings) = IssueKeys();
        // With its database gone the server can't know the keys, so the first agreement fails and
        // the title must be tapped once more.
        if (hasServerLostTheKeys) File.Delete(Path.Combine(Data, "server.db"));
        using var game = Start();
        TapTitle(game);
        Tap(game, "UI_Window_Dialog_02/Controller/Button_Cancel");
        // Declining changes nothing: the account is still ready to leave, and the next tap on the
        // title can ask again.
        Assert.True(Player.IsMovingData());

        TapTitle(game);
        Tap(game, Agree);
        if (hasServerLostTheKeys)
        {
            game.Host.Run(1);
            Assert.True(IsShown(Failure));
            Tap(game, Read);
            TapTitle(game);
        }

        Assert.True(game.Host.RunUntil(static () => SceneStateManager.GetSceneLevel() > SCENE.TITLE, limit: 10));
        Assert.False(Player.IsMovingData());
        // The first set must lie within the second, so the game may have gained something since
        // the keys were issued.
        Assert.Superset(belongings, Belongings.AgreedIn(game));
    }

    [Fact]
    public void TakingAnAccountBackCanBeBrokenOffAtAnyTime()
    {
        var (_, _, belongings) = IssueKeys();
        // Each round lets the game run one frame longer after the agreement than the last: 0
        // frames, then 1, then 2. It ends at the first start that finds the account taken back;
        // until then each start must still have all belongings and a working way back.
        for (int frames = 0; ; frames++)
        {
            using var game = Start();
            Assert.Superset(belongings, Belongings.AgreedIn(game));
            if (!Player.IsMovingData()) break;
            Assert.True(frames < 20, "The keys don't work any more.");
            TapTitle(game);
            Tap(game, Agree);
            game.Host.Run(frames * Clock.FrameTime);
            // Waits for requests still under way, so that none reaches from this round into the
            // next start.
            WebActivity.AwaitAll();
        }
    }

    [Fact]
    public void ABrokenOffTutorialBeginsAgainAndNoLevelLiesAboveTheLast()
    {
        using var game = Start();
        var title = Scene.Get<TitleGameManager>()!;
        int quest = CQuestEventDefine.GetData((int)CQuestEventDefine.QUEST_EVENT_ENUM.OPEN_HOKORA).mQuestId;
        Player.SetLevel(DefineCommon.PLAYER_LEVEL_MAX + 1);
        Player.SetExp(5);
        var steps = new List<(QUEST_STATUS, int)>();
        // Each round sets the quest to running at 80 and marks one more lesson complete
        // afterwards. The title goes back to the first lesson still open, at 10, 30, 50 or 70. The
        // status changes only in the first round, to enabled, and in the last, to achieved.
        foreach (var next in (CTutorialData.TUTORIAL_TYPE[])[TUTORIAL_HOKORA_01, TUTORIAL_FARM_01, TUTORIAL_MINE_01, TUTORIAL_MINE_02])
        {
            Player.SetQuestStatusById(quest, QUEST_STATUS.QUEST_RUNNING);
            Player.SetQuestProgressById(quest, 80);
            title.ChangeScene();
            steps.Add((Player.GetQuestParamById(quest).mStatus, Player.GetQuestProgressById(quest)));
            Player.SetTutorialCompleteFlag(next, true);
        }

        const QUEST_STATUS running = QUEST_STATUS.QUEST_RUNNING;
        Assert.Equal([(QUEST_STATUS.QUEST_ENABLE, 10), (running, 30), (running, 50), (QUEST_STATUS.QUEST_ACHIEVED, 70)], steps);
        Assert.Equal((DefineCommon.PLAYER_LEVEL_MAX, 0), (Player.GetLevel(), Player.GetExp()));
    }

    /// <summary>
    /// Each field is tapped before its text is typed, since typing goes to the field in focus. The
    /// run at the end gives the answer time to appear.
    /// </summary>
    private static void Enter(WholeGame game, string passkey, string password)
    {
        Tap(game, "UI_Title/Controller/Title/Button_Title");
        Tap(game, "UI_Window_Dialog_01/Controller/PassKey/InputField_PassKey");
        game.Host.Type(passkey);
        Tap(game, "UI_Window_Dialog_01/Controller/PassKey/InputField_Password");
        game.Host.Type(password);
        Tap(game, "UI_Window_Dialog_01/Controller/Button_Left_OK");
        game.Host.Run(2);
    }

    /// <summary>Leaves the save of somebody who has asked for the keys.</summary>
    private (string Passkey, string Password, HashSet<string> Belongings) IssueKeys()
    {
        using var game = Start();
        Player.SetStartedFlag(true);
        Player.SetPlayerCharacterName("Popo");
        Player.IncreaseGold(123);
        Give(game, 1001, 7);
        // On a second call the save still carries the flag of the first. Left set, it would end
        // the wait below before new keys had been issued.
        Player.InactiveMovingFlag();
        UIManager.Load(DefineUI.UI_CALL_DEFINITION.HELP_PASSWORD);
        game.Host.Run(0.5f);
        var help = new HelpManager();
        help.Initialize(null);
        help.SetStatePassword();
        Tap(game, "UI_Help_Password/Controller/Password/Button_Password");
        Assert.True(game.Host.RunUntil(Player.IsMovingData, limit: 5));
        // As it is after a new start.
        Player.LoadPlayerData();
        Player.GetMovingKey(out string passkey, out string password);
        return (passkey, password, Belongings.AgreedIn(game));
    }
}
