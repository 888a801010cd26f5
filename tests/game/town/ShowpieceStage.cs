using static Quorel.CQuestEnum;
using static Quorel.LayoutObjectPlacement;

namespace Quorel.Tests.Game;

/// <summary>
/// A player whose town is open on both sides and has all the houses that it may have, with the spool tower on its green. At home a
/// train runs through a tunnel, between jars of fireflies. "!home" goes there from anywhere.
/// </summary>
public class ShowpieceStage : SettledStage
{
    public const int Tower = 2891, Train = 2813, Tunnel = 2833, Jar = 2835, FreeSite = 101;

    private const int Rail = 2814;

    protected override void Prepare(PlayerData player)
    {
        Player.SetQuestStatusById(100103, QUEST_STATUS.QUEST_COMPLETE);
        for (int i = 1; i <= Carpentry.MostHouses; i++)
            Player.SetBuildingParam(FreeSite + i, new(2000002 + 10 * i, CCharacterData.GetData(100 + i).mCharacterSpecies));
        Player.CheckSettleHome();
        Player.SetFurnitureLayoutTown(Tower);

        player.mMyHomeId = 7;
        Dictionary<int, LayoutData> things = [], rails = [];
        for (int x = 45; x <= 53; x += 2) Put(rails, Rail, x, 50);
        Put(things, Train, 45, 50, turns: 2);
        Put(things, Tunnel, 49, 50);
        Put(things, Jar, 47, 54);
        Put(things, Jar, 0, 47);
        Put(things, Jar, 52, 0);
        Player.SetFurnitureLayoutRoom1F(101, 0, 102, 0, things, rails);
        Player.AddLayoutObject(Jar, 0, 1);
    }

    protected override void Do(string word)
    {
        if (word == "home") SceneStateManager.ChangeScene(DefineScene.SCENE.MYHOME);
        else base.Do(word);
    }

    private static void Put(Dictionary<int, LayoutData> room, int piece, int x, int z, int turns = 0)
    {
        var row = CLayoutObjectData.GetData(piece);
        for (int i = 0; i < row.mSizeX * row.mSizeZ; i++)
            room[ToFloorId(x + i % row.mSizeX, z - i / row.mSizeX)] = new(i == 0 ? piece : LayoutData.FLOOR_FILLED, 0, turns, 0);
    }
}
