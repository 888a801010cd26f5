using static Quorel.CQuestEnum;

namespace Quorel.Tests.Game;

/// <summary>
/// Somebody who has fulfilled every wish. "!wish 101" lets a villager ask for one again, "!wishes" tries all that they say of them,
/// and "!house FAIRY 2000033" enters a people's house.
/// </summary>
public sealed class WishStage : SettledStage
{
    private const int Site = 101;

    protected override void Prepare(PlayerData player)
    {
        foreach (int wish in CRequestData.mRequestDataStructDic.Keys) Player.SetRequestStatus(wish, QUEST_STATUS.QUEST_COMPLETE);
    }

    protected override void Do(string word)
    {
        switch (word.Split(' '))
        {
            case ["wish", var number]:
                var wish = CRequestData.GetData(int.Parse(number));
                UIManager.Close(DefineUI.UI_CALL_DEFINITION.MESSAGE_TALK_WINDOW);
                Scene.Find("EventUIManager")!.GetOrAdd<EventUIManager>().OpenMessageTalkWindow(LinesOf(wish).First(), wish.mCharacterId, 0);
                break;
            case ["wishes"]:
                var paper = Playing.FindShown("Conversation/Text_Message")!.Get<Text>()!;
                string[] spoilt = [.. CRequestData.mRequestDataStructDic.Values.SelectMany(LinesOf).Where(line => !Fits(line, paper))];
                Assert.True(spoilt.Length == 0, string.Join('\n', spoilt));
                break;
            case ["house", var people, var building]:
                Player.GetPlayerData().mDictionaryBuildingParam[Site] =
                    new(int.Parse(building), (int)Enum.Parse<CCharacterSpeciesEnum.CHARACTER_SPECIES>(people));
                Player.SetDestBuildingAnchorId(Site);
                SceneStateManager.ChangeScene(DefineScene.SCENE.VILLAGER);
                break;
            default: base.Do(word); break;
        }
    }

    /// <summary>What is said at each step of a wish, with its things filled in.</summary>
    private static IEnumerable<string> LinesOf(CRequestData.SRequestData wish)
    {
        Player.SetRequestEvent(Player.GetRequestParam(wish.mREQUEST_ID));
        return [.. CRequestMessageText.mRequestMessageTextStructDic.Values
            .Where(line => line.mREQUEST_MESSAGE_ID >= wish.mRequestMessageId && line.mCharacterId == wish.mCharacterId)
            .DistinctBy(static line => line.mRequestStatus).Select(static line => UIManager.ConvertTagText(line.mText)!)];
    }

    /// <summary>Whether no tag is left, and the letters needn't shrink.</summary>
    private static bool Fits(string line, Text paper) => !line.Contains('[') && line.Split("\n\n").All(page =>
    {
        paper.Value = page;
        return paper.Measure(paper.Rect.Size.X).Y <= paper.Rect.Size.Y;
    });
}
