/*
 * Checks how FieldHexManager works out hexes on a small board: which ones a skill hits, where it
 * can be aimed, which cone a target falls into, and how occupants limit moves and attacks. Hexes
 * are plain ids; the cases put SmallBoard.Middle at 24, with 31, 32, 25, 18, 17 and 23 round it.
 * Lists of ids are compared in order, so a search that finds the same hexes in another order fails
 * here too.
 */
using static Quorel.CSkillExtentTypeData;
using static Quorel.CSkillTargetData;
using static Quorel.DefineField;

namespace Quorel.Tests.Game;

public sealed class BoardShapeTests : PlayerTest
{
    private readonly FieldHexManager board;

    public BoardShapeTests() => board = SmallBoard.Make();

    /// <summary>
    /// The target doesn't matter to every shape: CIRCLE lies round the middle though 26 is aimed
    /// at, and LINE_ALL_DIRECTION takes even -1. CONE does need it: 0 lies in no cone of range 2,
    /// so nothing is hit.
    /// </summary>
    [Theory]
    [InlineData(SKILL_EXTENT_TYPE.USER, 24, 2, "24")]
    [InlineData(SKILL_EXTENT_TYPE.SINGLE, 26, 2, "26")]
    [InlineData(SKILL_EXTENT_TYPE.CIRCLE, 26, 1, "24 31 32 25 18 17 23")]
    [InlineData(SKILL_EXTENT_TYPE.LINE_SINGLE_DIRECTION, 18, 9, "18 11 5")] // back to the right, up to the edge
    [InlineData(SKILL_EXTENT_TYPE.LINE_DUAL_DIRECTION, 18, 2, "31 37 18 11")] // the axis begins forward
    [InlineData(SKILL_EXTENT_TYPE.LINE_ALL_DIRECTION, -1, 1, "31 32 25 18 17 23")]
    [InlineData(SKILL_EXTENT_TYPE.CONE, 32, 2, "31 37 38 32 39")]
    [InlineData(SKILL_EXTENT_TYPE.CONE, 0, 2, "")]
    public void ASkillHitsTheHexesOfItsShape(SKILL_EXTENT_TYPE shape, int target, int range, string hit) =>
        Assert.Equal(hit, string.Join(' ', board.GetHexInSkillTarget(SmallBoard.Middle, target, range, shape)));

    [Theory]
    [InlineData(SKILL_EXTENT_TYPE.SINGLE, 19)]
    [InlineData(SKILL_EXTENT_TYPE.LINE_SINGLE_DIRECTION, 12)]
    [InlineData(SKILL_EXTENT_TYPE.CONE, 15)]
    [InlineData(SKILL_EXTENT_TYPE.ALL, 49)]
    public void ASkillCanBeAimedAllAround(SKILL_EXTENT_TYPE shape, int hexes) =>
        Assert.Equal(hexes, board.GetHexInSkillExtent(SmallBoard.Middle, 2, shape).Distinct().Count());

    [Theory]
    [InlineData(32, FIELD_CONE_DIRECTION.FORWARD)]
    [InlineData(25, FIELD_CONE_DIRECTION.RIGHT)]
    [InlineData(23, FIELD_CONE_DIRECTION.LEFT)]
    [InlineData(24, FIELD_CONE_DIRECTION.NONE)]
    public void AConeIsFoundByItsTarget(int target, FIELD_CONE_DIRECTION direction) =>
        Assert.Equal(direction, board.GetConeDirectionByTargetHex(SmallBoard.Middle, target, 2));

    [Fact]
    [Provokes("どの直線にも含まれません", "スキル範囲タイプが不定", "Hex リストの領域外")]
    public void WhatCantBeFoundIsToldAndHitsNothing()
    {
        // Hex 0 is on the board, but on none of the six lines through 24.
        Assert.Empty(board.GetHexInSkillTarget(SmallBoard.Middle, 0, 2, SKILL_EXTENT_TYPE.LINE_SINGLE_DIRECTION));
        Assert.Empty(board.GetHexInSkillExtent(SmallBoard.Middle, 2, SKILL_EXTENT_TYPE.NONE));
        Assert.Empty(board.GetListNeighbors(49));
        Assert.Equal(Vector3.Zero, board.GetHexPosition(-1));
        // Three texts cover four errors, since 49 and -1 both lie outside the list of hexes.
        Assert.Equal(4, Errors.Count);
    }

    [Fact]
    public void WhoStandsOnAHexDecidesWhoMayEnterAndWhatMayBeStruck()
    {
        board.SetFlagEnemy(31, true);
        board.GetHexController(25).SetFlagTree(true);
        board.GetHexController(18).SetFlagTreasureBox(true);
        board.GetHexController(17).mIsWarp = true;
        board.SetFlagPlayer(23, true);

        // Enemy, tree, chest, warp and player each bar one of the six neighbours to a monster,
        // which leaves 32.
        Assert.Equal([32], board.GetListNeighborsCanMove(SmallBoard.Middle));
        // No monster waits on bad ground, nor where the player has to go.
        var free = board.GetHexController(32);
        free.mIsPoison = true;
        Assert.Empty(board.GetListNeighborsCanMove(SmallBoard.Middle));
        (free.mIsPoison, free.mHexData.mHexParam.mIsClear) = (false, true);
        Assert.Empty(board.GetListNeighborsCanMove(SmallBoard.Middle));
        // Without this 32, the one hex left for a monster, would stay barred in the next check.
        free.mHexData.mHexParam.mIsClear = false;
        Assert.Equal(32, board.GetEnemyGenerateHex(SmallBoard.Middle));
        // The player is freer than a monster: he may also enter the warp on 17 and hex 23, which
        // has the player's flag.
        Assert.Equal([32, 17, 23], board.GetListNeighbors(SmallBoard.Middle).Where(board.TryPlayerCanMove));
        Assert.Equal([31, 25, 18], board.GetAttackHexInRange(SmallBoard.Middle, 1, false, false));
        // Of enemy, tree and chest, is_no_action leaves the chest alone, and is_kuacka below
        // leaves the enemy alone.
        Assert.Equal([18], board.GetAttackHexInRange(SmallBoard.Middle, 1, is_no_action: true, false));
        Assert.Equal([31], board.GetAttackHexInRange(SmallBoard.Middle, 1, false, is_kuacka: true));
        Assert.True(board.GetHexController(25).IsTargetType(SKILL_TARGET.ENEMY_AND_TREE));
        Assert.False(board.GetHexController(32).IsTargetType(SKILL_TARGET.HEX_EMPTY));
    }
}
