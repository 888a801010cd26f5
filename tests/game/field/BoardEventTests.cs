/*
 * Plays single turns on small boards drawn as text, where At finds a hex again by its character. A
 * test may first change table rows, then calls Begin, throws, walks or passes turns, and runs the
 * game until the hero is in a certain PLAYER_STATE. After that it looks at the hero's parameters,
 * the hexes, the monsters and what is shown. The order matters: rows are changed before Begin,
 * while statuses and single hexes are changed on the board that Begin has made.
 */
using static Quorel.CAddStatusData;
using static Quorel.FieldPlayerManager;

namespace Quorel.Tests.Game;

/// <summary>What the board does to the hero: springs, warps, bad ground, traps and those who hide.</summary>
public sealed class BoardEventTests : DrawnBoardTest
{
    /// <summary>
    /// A reference into the hero's own parameter, so assigning to it changes the running game and
    /// not a copy.
    /// </summary>
    private static ref int Mana => ref Hero.mFieldPlayerParameter.mMana;

    [Fact]
    public void WaysAndChestsCanBeChangedOnTheBoard()
    {
        Begin("@ a b x *");
        var start = Board.GetHexController(At('@'));
        start.RemoveListNeighbors(At('a'));
        start.AddListNeighbors(At('b'));
        // Now b, two steps away, counts as a neighbour and a does not: the circle follows the
        // lists of neighbours and not the places on the board.
        Assert.Equal([At('@'), At('b')], Board.GetHexInCircle(At('@'), 1));

        var chest = Board.GetHexController(At('x'));
        chest.RemoveTreasureBoxObject();
        Assert.False(chest.mTreasureBoxObject.Exists());

        Assert.True(Board.TryEnemyCanMoveInArea());
        // With every hex disabled no monster has anywhere to go.
        foreach (int hex in Board.GetHexAll()) Board.SetEnable(hex, false);
        Assert.False(Board.TryEnemyCanMoveInArea());
    }

    [Fact]
    public void TheSideMenuStaysInWhenSomethingElseHasBegun()
    {
        Begin("@ a *");
        Hero.SetStateItemList();

        // The hero is in the item list's state by now, so the request to open must be ignored.
        Hero.mUIFieldRightSideController.SetStateOpening();

        Assert.True(Hero.mUIFieldRightSideController.IsClosed());
    }

    /// <summary>
    /// The first spring adds 3 up to the limit of 10: 2 becomes 5, and 8 becomes 10 instead of 11.
    /// The other fills up from any value. For a ghost both work the other way: 5 - 3 = 2, and 7
    /// drops to 0.
    /// </summary>
    [Theory]
    [InlineData('+', 2, false, 5)]
    [InlineData('+', 8, false, 10)]
    [InlineData('+', 5, true, 2)]
    [InlineData('=', -2, false, 10)]
    [InlineData('=', 7, true, 0)]
    public void ASpringGivesOnceAndTakesFromAGhost(char spring, int before, bool isGhost, int after)
    {
        // The row is changed before the board is made, so the sums above don't hang on the game's
        // own data.
        Change<CFieldManaPointData.SFieldManaPointData>(1, static row => row with { mManaIncrement = 3, mInterval = 4 });
        Begin("+ @ = . *");
        ThrowAndWalk(spring);
        if (isGhost) Hero.CheckAddStatus(ADD_STATUS.ZOMBIE, 100, 0, 9);
        Mana = before;

        Hero.ProcessFinish();
        RunUntil(PLAYER_STATE.WAIT);
        Assert.Equal(after, Mana);

        // One turn later the hero still stands on the spring, but its interval of 4 is not over,
        // so the mana stays at 5.
        RunUntil(PLAYER_STATE.DICE_IDLE);
        Mana = 5;
        Hero.ProcessFinish();
        RunUntil(PLAYER_STATE.WAIT);
        Assert.Equal(5, Mana);
    }

    [Fact]
    public void AWarpTakesTheHeroToItsOtherEndAndNotBack()
    {
        Begin("@ ( . . . ) . *");
        ThrowAndWalk('(');

        PassTurn();

        // The avatar must stand where the board says the hero is, and only the far end may be
        // marked as taken. That end is a warp too, yet it doesn't send the hero back.
        Assert.Equal((At(')'), Board.GetHexPosition(At(')'))), (Hero.mHexIdAvatar, Hero.mPlayerAvatarRoot.Position));
        Assert.Equal((false, true, true), (Board.IsPlayer(At('(')), Board.IsPlayer(At(')')), Hero.mPlayerAvatarRoot.IsActive));
    }

    [Fact]
    public void AnAngelFloatsOverPoisonEvenWhenItChangesItsKind()
    {
        Begin("@ ~ . *");
        ThrowAndWalk('~');
        // The second angel takes over from the first while the hero is in the air, and the height
        // must hold through the change.
        foreach (var angel in (ADD_STATUS[])[ADD_STATUS.ANGEL_LIGHT, ADD_STATUS.ANGEL_DARK])
        {
            Hero.CheckAddStatus(angel, 100, 0, 2);
            Hero.CreateAddStatusObject();
            Hero.CreateDamagePop();
            Host.Run(2);
            Assert.True(Hero.mPlayerAvatar.Position.Y > 0.3f);
        }

        // Two turns use up the angel's status. The list is empty then, so the poisoned ground has
        // not harmed the hero while it floated.
        PassTurn();
        PassTurn();
        Assert.Empty(Hero.GetListAddStatusParam());
        // With the angel gone, the next turn on this hex brings the poison and the fire at once,
        // and the hero stands on the ground.
        Board.GetHexController(At('~')).mIsBurn = true;
        PassTurn();
        Assert.True(Hero.IsAddStatus(ADD_STATUS.POISON) && Hero.IsAddStatus(ADD_STATUS.BURNED));
        Assert.Equal(0, Hero.mPlayerAvatar.Position.Y, 0.01f);
    }

    [Fact]
    public void WhatBefellTheHeroIsStillSeenAfterAPageAndOnTheNextFloor()
    {
        Begin("@ > .");
        Hero.CheckAddStatus(ADD_STATUS.ANGEL_WIND, 100, 0, 9);
        Hero.CreateAddStatusObject();
        Hero.mFieldPlayerParameter.mHp = 1;
        // The gauge is set by hand to match the parameter, so that it shows the state for little
        // health, which must survive the pages.
        Hero.mUIHpGaugeController.SetHp(1, 100);
        var before = Seen();

        foreach (string button in (string[])["UI_Field_RightSide/Controller/Button_Tab",
            "UI_Field_RightSide/Controller/Button_Mission", "UI_Window_Menu_02/Controller/Button_Return"])
        {
            Host.Tap(button);
            Host.Run(1);
        }
        Assert.Equal(before, Seen());

        Hero.SetStateStageAdvance();
        // The next floor builds the scene anew, so the manager may be missing for a while; it is
        // looked for before the hero's values are read.
        RunUntil(static () => Scene.Find("PlayerManager") is not null
            && Hero.mFieldPlayerParameter.mFloorCount == 2 && State == PLAYER_STATE.DICE_IDLE);
        Host.Run(1);
        // The status lasts 9 turns and goes along to the next floor, where the new avatar has to
        // float again.
        Assert.True(Hero.mPlayerAvatar.Position.Y > 0.3f);

        static (string, string) Seen() => (StateOf("UI_HpGauge"), StateOf("UI_Field_Status"));
        static string StateOf(string window) => Playing.FindShown(window + "/Controller")!.Get<UIAnimator>()!.StateName;
    }

    [Fact]
    public void TheQuickerPaceBeginsWithTheSettingsOk()
    {
        Begin("@ > .");
        Assert.Equal(1, Clock.TimeScale);
        Host.Tap("UI_Field_RightSide/Controller/Button_Tab");
        Host.Run(1);
        Host.Tap("UI_Field_RightSide/Controller/Button_Configuration");
        Host.Run(1);
        // Only the switch on the page is changed here. Escape brings up the dialog whose OK makes
        // the choice count.
        Scene.Find("UI_Configuration")!.GetBelow<UIConfigurationController>()!.ChangeProductionSkippedSkill(true);
        Host.Key(Key.Escape);
        Host.Run(0.5f);
        Host.Tap("UI_Window_Dialog_02/Controller/Button_OK");
        Assert.Equal(1.5f, Clock.TimeScale);
    }

    [Fact]
    public void ATrapFillsTheFreeHexesRoundTheHero()
    {
        Begin("""
             a b
            c @ x . *
            """);
        // Set on the finished board, as the drawing only says that there is a chest.
        Board.GetHexController(At('x')).mTreasureBoxController!.mIsTrap = true;
        Throw();
        Touch('x');
        Touch('x');

        RunUntil(PLAYER_STATE.TREASURE_BOX_TRAP);
        // The hero's neighbours are a, b, c and the chest. The chest's hex is not free and the dot
        // is two steps away, so three monsters come.
        Assert.Equal("abc".Select(At).Order(), Enemies.Select(static e => e.mHexId).Order());
        // During the trap's state the monsters have their places but stay hidden; they appear by
        // the time the hero waits.
        Assert.DoesNotContain(Enemies, static e => e.Object.IsActive);
        Assert.Empty(Hero.mDictionaryHexCanMove);
        Assert.Empty(Hero.mListSkillTargetEffect);

        RunUntil(PLAYER_STATE.WAIT);
        Assert.All(Enemies, static e => Assert.True(e.Object.IsActive && Board.IsEnemy(e.mHexId)));
        // A trap gives no item.
        Assert.Empty(Hero.mFieldPlayerParameter.mListItemId);
    }

    [Fact]
    public void WhoHidesComesOutWhenTheHeroRestsBesideItAndATreeWhenItIsStruck()
    {
        Change<CMonsterData.SMonsterData>(1001, static row => row with { mIsInitialHidden = true });
        // With a range of 2 and full accuracy, a monster at b could hit the hero where he starts.
        Change<CMonsterSkillData.SMonsterSkillData>(10010, static row => row with { mRange = 2, mAccuracy = 100 });
        Begin("? @ a b . *");
        var hidden = Place(1001, 'b');
        PassTurn();
        // A cure hurts nobody.
        Hero.HpDamaged(-1);
        // Still true after a whole turn within the monster's reach, so one in hiding doesn't
        // strike.
        Assert.True(Hero.mFieldPlayerParameter.mIsNoDamage);
        Throw();
        Touch('?');
        Touch('?');
        // The struck tree gives way to a monster on its hex, which makes two with the hidden one,
        // and it is counted as a tree in the hero's parameter.
        Assert.Equal((true, false, 2), (Board.IsEnemy(At('?')), Board.IsTree(At('?')), Enemies.Count));
        Assert.Equal(1, Hero.mFieldPlayerParameter.mTreeCount);
        RunUntil(PLAYER_STATE.DICE_IDLE);
        Assert.False(hidden.Object.IsActive);

        ThrowAndWalk('a');
        // Arriving beside the monster is not enough; it comes out in the turn that passes while
        // the hero stays there.
        Assert.False(hidden.Object.IsActive);
        PassTurn();
        Assert.True(hidden.Object.IsActive && Board.IsEnemy(At('b')));
    }

    [Fact]
    public void NoGlowStaysOnTwoDiceThatHaveFallen()
    {
        Begin("@ . *");
        Throw();
        Hero.CheckAddStatus(ADD_STATUS.DICE_DOUBLE, 100, 0, 1);
        PassTurn();
        // The status promises two dice for the coming throw, and each of them glows while it
        // waits.
        Assert.Equal(2, Glows());

        Throw();

        Assert.Equal(0, Glows());

        // Counts only effects that loop and are not marked for removal, since those marked can
        // still be in the list.
        static int Glows() => EffectManager.mEffectList.Count(
            static e => e is { mIsDestory: false, mParticle.Loops: true } && e.mEffect.Path.Contains("/Dice_"));
    }

    /// <summary>Statuses lose a turn before the hero's phase asks for them.</summary>
    [Fact]
    public void WhatMonstersDoToTheHerosTurnLastsUntilIt()
    {
        var statuses =
            CMonsterSkillData.mMonsterSkillDataStructDic.Values.Select(static s => ((ADD_STATUS)s.mAddStatus1, s.mAddStatusCount1));
        // A count of 1 would be down to 0 when the hero's phase comes, and the monster's skill
        // would do nothing. These three therefore need at least 2 in every row.
        Assert.DoesNotContain(statuses, static s => s is (ADD_STATUS.SLEEP or ADD_STATUS.NO_MOVE or ADD_STATUS.NO_ACTION, < 2));
    }
}
