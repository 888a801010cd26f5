/*
 * Checks that a tap changes a piece's look or effect and that the number stored with its cell
 * brings the same state back. Put builds a piece by hand, initializes its gimmick and applies the
 * stored number; the tests then tap it and compare what is shown with what the room holds.
 */
using static Quorel.CLayoutObjectGimmickCategoryData;

namespace Quorel.Tests;

/// <summary>What a tap does to furniture, and what of it is still there when the room is entered again.</summary>
public sealed class GimmickTests : RoomTest
{
    private const int Cell = 505, Lamp = 1, None = -1;

    private readonly LayoutObjectGimmick gimmicks = new();
    private readonly LayoutObjectUtility utility = new();
    private readonly Dictionary<int, LayoutData> room = [];

    [Fact]
    public void TapsGoRoundAPiecesLooks()
    {
        var lamp = Put(LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN, stored: 0);
        foreach (int look in (int[])[1, 2, 0])
        {
            gimmicks.Tapped(Cell, room, utility);
            Assert.Equal((look, look), (utility.GetPattern(lamp), room[Cell].layoutObjectPattern));
        }
    }

    [Theory]
    [InlineData(2, 2)]
    [InlineData(3, 0)]
    [InlineData(-7, 0)]
    public void AStoredLookComesBackIfThePieceHasIt(int stored, int shown)
    {
        // Three looks are numbered 0 to 2. A stored 3 or -7 falls back to 0, and the room's entry
        // is corrected with it.
        var lamp = Put(LAYOUT_OBJ_GIMMICK_CATEGORY.PATTERN, stored);
        Assert.Equal((shown, shown), (utility.GetPattern(lamp), room[Cell].layoutObjectPattern));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    public void AnEffectIsAsItWasLeftUntilATapSwitchesIt(int stored)
    {
        // Put makes no such child, so the effect found beside the lamp comes from the gimmick. Its
        // stored number is 1 for on and 0 for off.
        var effect = Put(LAYOUT_OBJ_GIMMICK_CATEGORY.EFFECT_LOOP, stored).Parent!.Find(LayoutObjectGimmick.SwitchedEffect)!;
        Assert.Equal(stored == 1, effect.IsActive);
        gimmicks.Tapped(Cell, room, utility);
        Assert.Equal((stored == 0, 1 - stored), (effect.IsActive, room[Cell].layoutObjectPattern));
    }

    private SceneObject Put(LAYOUT_OBJ_GIMMICK_CATEGORY tap, int stored)
    {
        Piece(Lamp, 1, 1, gimmick: 1);
        Rows(new CLayoutObjectGimmickData.SLayoutObjectGimmickData
        {
            mLAYOUT_OBJ_GIMMICK_ID = 1, mTap = (int)tap, mTap2 = None, mTap3 = None, mAlways = None, mAlways2 = None,
        });
        var lamp = SceneObject.Create("lamp", SceneObject.Create("LayoutObject"));
        var side = SceneObject.Create("rotate_01", lamp);
        // The last look starts active, so a piece that shows look 0 has really been switched.
        for (int i = 1; i <= 3; i++) SceneObject.Create($"pattern_{i:00}", side).IsActive = i == 3;
        gimmicks.InitGimmick(lamp, Lamp, Engine.GetFloor, utility);
        room[Cell] = On(Lamp) with { layoutObjectPattern = stored, layoutObject = lamp };
        // Comes last, because it reads the stored number and the model from the room's entry.
        gimmicks.ReflectPattern(Cell, room, utility);
        return lamp;
    }
}
