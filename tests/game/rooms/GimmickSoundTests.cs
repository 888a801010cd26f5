namespace Quorel.Tests.Game;

/// <summary>Furniture that sounds for as long as it is switched on.</summary>
public sealed class GimmickSoundTests(ShopsGame game) : IClassFixture<ShopsGame>
{
    /// <summary>A tap starts or stops its movement and its sound.</summary>
    private const int Gimmick = 9;

    [Fact]
    public void PiecesShareOneSoundUntilTheLastLetsGo()
    {
        int piece = CLayoutObjectData.mLayoutObjectDataStructDic.Values.First(static row => row.mGimmickId == Gimmick).mLAYOUT_OBJ_ID;
        int sound = CLayoutObjectGimmickData.GetData(Gimmick).mSoundSeId;
        SoundResourceManager.Load(CSoundSeResourceData.GetData(sound).mResourcePath!);
        game.Host.Run(0.5f);
        using var ears = new Ears();
        var (gimmicks, utility) = (new LayoutObjectGimmick(), new LayoutObjectUtility());
        var room = Enumerable.Range(1, 2).ToDictionary(
            static cell => cell, _ => new LayoutData(piece, 0, 0, 0) { layoutObject = SceneObject.Create("Piece") });

        Assert.Equal([1, 1, 1, 0, 1], ((int[])[1, 2, 1, 2, 2]).Select(Tap).ToList());
        // It is put away while it plays.
        gimmicks.CheckStopSound(room[2].layoutObject!.Id);
        Assert.Equal(0, ears.Loops(sound));

        int Tap(int cell)
        {
            gimmicks.Tapped(cell, room, utility);
            game.Host.Run(0.1f);
            return ears.Loops(sound);
        }
    }
}
