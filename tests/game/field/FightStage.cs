/*
 * Adds two words to those of the field stage, and passes on what it does not know to the base
 * class.
 */
namespace Quorel.Tests.Game;

/// <summary>Puts monsters beside the hero, "!ambush 1001", and fills his mana, "!mana".</summary>
public sealed class FightStage : FieldStage
{
    private static FieldGameManager Game => Scene.Find("FieldGameManager")!.Get<FieldGameManager>()!;

    protected override void Do(string word)
    {
        if (word == "mana") FillMana(Game.mPlayerManager);
        else if (word.StartsWith("ambush ")) Ambush(int.Parse(word[7..]));
        else base.Do(word);
    }

    private static void FillMana(FieldPlayerManager hero)
    {
        // The menu shows its own number, so both must be set or they disagree.
        hero.mFieldPlayerParameter.mMana = 10;
        hero.mUIFieldMenuController.SetMana(10);
    }

    private static void Ambush(int monster)
    {
        // The monster starts three units in front of or behind its hex along z; the flag then
        // marks the hex as taken, which the board records apart from the list of enemies.
        var board = Game.mHexManager;
        int place = board.GetEnemyGenerateHex(Game.mPlayerManager.mHexIdAvatar);
        var from = board.GetHexPosition(place) + new Vector3(0, 0, -3);
        Game.mEnemyManager.SetEnemyByCall(place, monster, from, Quaternion.Identity);
        board.SetFlagEnemy(place, true);
    }
}
