/*
 * Gives enemies rules of the tests' own and checks which rule supplies the skill, when conditions
 * hold, where enemies walk, and what a boss does to the camera. Rules are tried in the order given
 * to SetRules, so a plain attack placed last serves as the fallback. ActInPlace calls the steps of
 * a phase on one controller, without the walk, while PassTurn lets the game play the turn for
 * everybody. On the board, a is next to the hero and f is six hexes away.
 */
using static Quorel.CAddStatusData;
using static Quorel.CMonsterAIConditionData;
using static Quorel.CMonsterAIConditionData.MONSTER_AI_CONDITION;
using About = Quorel.CMonsterAIConditionTargetData.MONSTER_AI_CONDITION_TARGET;
using Aim = Quorel.CMonsterAITargetData.MONSTER_AI_TARGET;
using Rule = Quorel.CMonsterAIData.SMonsterAIData;

namespace Quorel.Tests.Game;

/// <summary>By which of its rules an enemy acts, and which way it takes.</summary>
public sealed class EnemyRuleTests : DrawnBoardTest
{
    private const int Thimble = 1001, WaterThimble = 1003, Purse = 4001, Boss = 5001, Hole = 6001;

    /// <summary>
    /// The action is not set and so stays 0, the attack. The other rules are copies of this one
    /// with a few fields changed.
    /// </summary>
    private static readonly Rule attack = new()
    {
        mMonsterAIConditionTarget = (int)About.PLAYER, mMonsterAITarget = (int)Aim.PLAYER, mProbability = 100, mConditionMonster = -1,
    };

    private static readonly Rule ability = attack with { mMonsterAiAction = 1 };

    public EnemyRuleTests() => Begin("* @ a b c d e f");

    [Fact]
    public void TheFirstRuleThatHoldsGivesTheSkill()
    {
        // With a condition turn of 2 the rule first holds in the third phase, which is why the
        // case with mCutFlag reads --1111.
        var onItself = ability with { mMonsterAITarget = (int)Aim.USER, mConditionTurn = 2 };
        // HP_100_PERCENT holds below full life. The rule therefore fails in the first phase and
        // holds from the second, once ActInPlace has taken a hit point: 011111. With SLEEP as a
        // second condition both must hold, so it gives way to the attack throughout.
        var hurt = ability with { mMonsterAIConditionTarget = (int)About.USER, mMonsterAICondition1 = (int)HP_100_PERCENT };
        var alone = ability with { mMonsterAIConditionTarget = (int)About.ENEMY, mConditionMonster = Purse };
        (char Hex, Rule First, string Used)[] cases =
        [
            ('a', ability, "111111"),
            ('a', ability with { mProbability = 0 }, "000000"),
            ('a', ability with { mConditionTurn = 2 }, "001111"),
            ('a', ability with { mLimitCount = 2, mRevivalTurn = 3 }, "110001"),
            ('a', hurt, "011111"),
            ('a', hurt with { mMonsterAICondition2 = (int)SLEEP }, "000000"),
            ('a', alone with { mMonsterAICondition1 = (int)SPECIFIC_DEAD }, "111111"),
            ('a', alone with { mMonsterAICondition1 = (int)SPECIFIC_LIVE }, "000000"),
            // Out of reach, it keeps the plan to attack unless a rule may break that off.
            ('f', onItself, "------"),
            ('f', onItself with { mCutFlag = true }, "--1111"),
            // A rule without a target aims where the enemy aimed before.
            ('a', ability with { mMonsterAITarget = (int)Aim.NONE }, "-1-1-1"),
        ];

        // Each case plays six phases, one character for each. With a limit of 2 and a revival turn
        // of 3 the ability is used twice, the attack fills three phases, and then the ability
        // returns: 110001.
        Assert.Equal(cases.Select(static c => c.Used), cases.Select(c => Play(c.Hex, c.First)).ToList());
        Assert.Equal(("000000", "------"), (Play('a', ability, ADD_STATUS.SEALED), Play('a', ability, ADD_STATUS.NO_ACTION)));
        var thimble = Place(Thimble, 'a');
        thimble.SetRules(attack);
        thimble.ProcessEnemyPhaseStart();
        Assert.True(thimble.IsTargetHexInRange());
        // The seal counts at once, without a new start of the phase. It keeps the Thimble even
        // from its attack, whereas the sealed Boss above went on attacking.
        thimble.CheckAddStatus(ADD_STATUS.SEALED, 100, 0, 1);
        Assert.False(thimble.IsTargetHexInRange());
        // Nobody cares for a hole.
        var boss = Place(Boss, 'a');
        boss.SetRules(alone with { mMonsterAICondition1 = (int)HP_60_PERCENT }, attack);
        Place(Hole, 'c').mHp = 1;
        Assert.Equal('0', ActInPlace(boss));

        string Play(char hex, Rule first, ADD_STATUS held = ADD_STATUS.NORMAL)
        {
            // Starts with an empty board and a new Boss, so that no enemy of an earlier case can
            // meet a condition.
            Game.mEnemyManager.ClearEnemies();
            var enemy = Place(Boss, hex);
            enemy.SetRules(first, attack);
            // The status goes straight into the list, past the chance and the refusals of
            // CheckAddStatus. Its count of 9 is higher than the six phases played.
            if (held != ADD_STATUS.NORMAL) enemy.mListAddStatus.Add(new() { mAddStatus = held, mCount = 9 });
            return string.Concat(Enumerable.Range(0, 6).Select(_ => ActInPlace(enemy)));
        }
    }

    [Fact]
    public void ConditionsAskForLifeRankElementAndStatuses()
    {
        // The two rows are opposites: the Thimble leads in maximum life and defence, the Purse in
        // attack, so each rank condition has a clear answer.
        Change<CMonsterData.SMonsterData>(Thimble, static row =>
            row with { mHp = 100, mAtk = 10, mDef = 20, mElement = (int)CElementData.ELEMENT.FIRE });
        Change<CMonsterData.SMonsterData>(Purse, static row =>
            row with { mHp = 50, mAtk = 20, mDef = 10, mElement = (int)CElementData.ELEMENT.DARK });
        FieldEnemyController enemy = Place(Thimble, 'a'), ally = Place(Purse, 'b');
        Hero.mFieldPlayerParameter.mMaxHp = 100;
        (MONSTER_AI_CONDITION Condition, int Share)[] shares =
            [(HP_100_PERCENT, 100), (HP_80_PERCENT, 80), (HP_60_PERCENT, 60), (HP_50_PERCENT, 50), (HP_40_PERCENT, 40),
                (HP_20_PERCENT, 20)];
        foreach (var (condition, share) in shares)
        {
            // Tries one point on either side of the share, or 99 and 100 for full life. Both
            // maxima are 100, so hit points are percent: for a share of 80 the condition holds at
            // 79 and not at 81.
            foreach (int hp in (int[])[share - 1, Math.Min(share + 1, 100)])
            {
                enemy.mHp = Hero.mFieldPlayerParameter.mHp = hp;
                Assert.Equal((condition, hp < share, hp < share),
                    (condition, enemy.CheckConditionsUser(condition), enemy.CheckConditionsPlayer(condition)));
            }
        }

        var ranks = Enum.GetValues<MONSTER_AI_CONDITION>().Where(static c => c is >= MAXIMUM_HP_HIGH and <= ELEMENT_DARK);
        // The loop above left the Thimble at 21 hit points while the Purse has 50, so the Thimble
        // has the higher maximum and yet the lower life now. Enum.GetValues sorts by value, and
        // the expected arrays must keep that order.
        Assert.Equal([MAXIMUM_HP_HIGH, NOW_HP_LOW, NOW_ATK_LOW, NOW_DEF_HIGH, ELEMENT_FIRE], ranks.Where(enemy.CheckConditionsUser));
        Assert.Equal([MAXIMUM_HP_LOW, NOW_HP_HIGH, NOW_ATK_HIGH, NOW_DEF_LOW, ELEMENT_DARK],
            ranks.Where(c => enemy.CheckConditionsEnemy(c, -1, ally)));
        // Ranks count the statuses in: the attack of 10 must now rank as high against the Purse's
        // 20, and the defence of 20 as low against its 10.
        enemy.CheckAddStatus(ADD_STATUS.ATTACK_UP, 100, 200, 1);
        enemy.CheckAddStatus(ADD_STATUS.DEFENCE_DOWN, 100, 80, 1);
        Assert.True(enemy.CheckConditionsUser(NOW_ATK_HIGH) && enemy.CheckConditionsUser(NOW_DEF_LOW));
        enemy.mListAddStatus.Clear();

        var states = Enum.GetValues<MONSTER_AI_CONDITION>().Where(static c => c is >= GOOD_STATUS and <= KUAZO and not TIRED);
        (ADD_STATUS Status, MONSTER_AI_CONDITION[] Holding)[] statuses =
        [
            (ADD_STATUS.ATTACK_UP, [GOOD_STATUS, ATK_UP]), (ADD_STATUS.DEFENCE_DOWN, [BAD_STATUS, DEF_DOWN]),
            (ADD_STATUS.WATER_UP, [GOOD_STATUS, ELEMENT_WATER_UP]), (ADD_STATUS.DARK_DOWN, [BAD_STATUS, ELEMENT_DARK_DOWN]),
            (ADD_STATUS.WIND_WEAPON, [GOOD_STATUS, SWORD_ELEMENT_WIND]), (ADD_STATUS.HUMMING, [GOOD_STATUS, HUMMING]),
            (ADD_STATUS.BURNED, [BAD_STATUS, BURN]), (ADD_STATUS.NO_MOVE, [BAD_STATUS, DONT_MOVE]),
                (ADD_STATUS.KUACKA, [BAD_STATUS, KUAZO]),
        ];
        foreach (var (status, holding) in statuses)
        {
            enemy.mListAddStatus.Add(new() { mAddStatus = status });
            Hero.GetListAddStatusParam().Add(new() { mAddStatus = status });
            // A status must meet its general condition and its own, and no other: WATER_UP alone
            // does not count as ELEMENT_ALL_UP. The hero is not asked about the two conditions for
            // all elements.
            Assert.Equal(holding, states.Where(enemy.CheckConditionsUser));
            Assert.Equal(holding,
                states.Where(static c => c is not (ELEMENT_ALL_UP or ELEMENT_ALL_DOWN)).Where(enemy.CheckConditionsPlayer));
            enemy.mListAddStatus.Clear();
            Hero.GetListAddStatusParam().Clear();
        }
    }

    [Fact]
    public void EnemiesComeNearQueueUpOrFlee()
    {
        // Two hexes a turn and a range of 3 give the routes below. With the attack an enemy goes
        // f, d, b, a; with the ability it stops at c, three hexes from the hero. A second attacker
        // waits at b because a is taken.
        Change<CMonsterData.SMonsterData>(Thimble, static row => row with { mMov = 2, mSpecialSkillId1 = 10021 });
        Change<CMonsterSkillData.SMonsterSkillData>(10021, static row => row with { mRange = 3, mAddStatusProb1 = 0 });
        var flee = attack with { mMonsterAiAction = 4, mMonsterAICategory = (int)CMonsterAICategoryData.MONSTER_AI_CATEGORY.TYPE_CHICKEN };
        (Rule Rule, string Phases)[] cases = [(attack, "f d b a a"), (ability, "f d c c"), (attack, "af ad ab ab"), (flee, "a c e f f")];

        foreach (var (rule, phases) in cases)
        {
            Game.mEnemyManager.ClearEnemies();
            string[] places = phases.Split(' ');
            foreach (char sign in places[0]) Place(Thimble, sign).SetRules(rule);
            // The query is lazy: the turns are passed while the spread below reads it, so it must
            // be read just once.
            var seen = places.Skip(1).Select(_ =>
            {
                PassTurn();
                return string.Concat(Enemies.Select(e => "abcdef".First(sign => At(sign) == e.mHexId)));
            });
            Assert.Equal(phases, string.Join(' ', [places[0], .. seen]));
        }
    }

    [Fact]
    public void WhoeverAnAllyHasStruckDownStrikesNobody()
    {
        Change<CMonsterSkillData.SMonsterSkillData>(10010, static row => row with { mAccuracy = 100 });
        // The ability is aimed at its user, yet it reaches the Thimble on the next hex, which has
        // one hit point and falls before it can strike.
        Place(WaterThimble, 'b').SetRules(ability with { mMonsterAiAction = 2, mMonsterAITarget = (int)Aim.USER });
        var victim = Place(Thimble, 'a');
        victim.SetRules(attack);
        victim.mHp = 1;

        PassTurn();

        Assert.Equal((true, WaterThimble), (Hero.mFieldPlayerParameter.mIsNoDamage, Assert.Single(Enemies).GetEnemyId()));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void TheBossTakesTheCameraAndGivesItBack(int action)
    {
        Place(Boss, 'b').SetRules(attack with { mMonsterAiAction = action });
        var camera = Camera.Main!;
        var before = (camera.Object.Position, camera.Object.Rotation, camera.FieldOfView);

        // PassTurn would return only when the die waits again, with the camera already back.
        // Finishing the turn directly lets the test see the camera away from its place first.
        Hero.ProcessFinish();
        RunUntil(() => Vector3.Distance(camera.Object.Position, before.Position) > 2 && camera.FieldOfView != before.FieldOfView);
        RunUntil(FieldPlayerManager.PLAYER_STATE.DICE_IDLE);

        Assert.Equal(before, (camera.Object.Position, camera.Object.Rotation, camera.FieldOfView));
    }

    /// <summary>A phase without the walk, after which the enemy has lost a little life.</summary>
    /// <returns>0 for its attack, 1 for its first ability, a stroke for nothing.</returns>
    private static char ActInPlace(FieldEnemyController enemy)
    {
        char used = '-';
        enemy.ProcessEnemyPhaseStart();
        if (enemy.IsTargetHexInRange())
        {
            enemy.Attack();
            // The action that plays right after Attack tells which skill was chosen; anything but
            // the attack is taken for the first ability.
            used = enemy.Get<ActionController>()!.IsPlayingAction(FieldSkill.MonsterAction(enemy.mEnemyData.mAttackSkillId)) ? '0' : '1';
        }
        enemy.ProcessEnemyPhaseEnd();
        enemy.mHp--;
        return used;
    }
}
