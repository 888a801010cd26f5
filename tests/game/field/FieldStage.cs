namespace Quorel.Tests.Game;

/// <summary>
/// A player whose three spirits form a link. "!field 1011" sets out to a stage without the way over the world map, "!six" lets
/// the die that waits fall on its six, "!onward" leads to the next board.
/// </summary>
public class FieldStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
        player.mLevel = 12;
        int[] deck = [1010011, 1010021, 2010151];
        foreach (int spirit in deck) Player.AddSpiritStock(spirit);
        Player.SetArraySpiritDeck(0, deck);
    }

    protected override void Do(string word)
    {
        string[] parts = word.Split(' ');
        if (parts[0] == "field") SetOut(int.Parse(parts[1]));
        else if (word == "six") Scene.Find("Dice_Main")!.Get<FieldDiceController>()!.SetNextDice6();
        else if (word == "onward") Scene.Find("PlayerManager")!.Get<FieldPlayerManager>()!.SetStateStageAdvance();
        else base.Do(word);
    }

    private static void SetOut(int stage)
    {
        Player.SetChallengingStageId(stage);
        Player.SetNextStageLayoutId(CFieldStageData.GetData(stage).mStageLayoutId);
        Player.NetworkRequestStartFieldStage(stage, static () => SceneStateManager.ChangeScene(DefineScene.SCENE.FIELD));
    }
}
