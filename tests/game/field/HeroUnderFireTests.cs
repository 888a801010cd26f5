/*
 * Strikes the hero directly with skills, statuses and links on a board without monsters, and
 * compares his life, powers and avatar with values worked out from his own parameters. Amounts
 * vary by chance, so they are checked against ranges. PassTurn, from the base class, is what makes
 * statuses act and count down.
 */
using static Quorel.CAddStatusData;
using static Quorel.CElementData;
using static Quorel.CFieldMissionEnum;

namespace Quorel.Tests.Game;

/// <summary>What blows, statuses and links do to the hero.</summary>
public sealed class HeroUnderFireTests : FightTest
{
    /// <summary>The thimble's prick: wind, full power.</summary>
    private const int Prick = 10010;

    private const int Strong = 400;

    [Fact]
    public void DefenceAndSpiritsSoftenABlowUnlessItIsCritical()
    {
        Hero.mFieldPlayerParameter.mDefencePower = 200;
        // Half the strength less a quarter of the defence is the plain blow; the wind power then
        // divides it. With neither defence nor wind this would be 200 * 100 / 150 = 133.
        float plain = Strong / 2 - Hero.GetDefencePower() / 4;
        float softened = plain * 100 / (150 + Hero.GetElementPower(ELEMENT.WIND)); // one spirit of the deck is of the wind
        int misses = 0;
        // No monster's skill puts the hero out at once, and none finds him asleep a second time.
        Hero.CheckAddStatus(ADD_STATUS.KILLED, 100, 0, 9);
        Hero.CheckAddStatus(ADD_STATUS.SLEEP, 100, 0, 9);

        for (int i = 0; i < 100; i++)
        {
            // A negative damage heals him to the full, on which the check of his remaining life
            // relies; the second call clears the last round's hits, so that just one is found in
            // the list.
            Hero.HpDamaged(-9999);
            Hero.ResetDamagePopParam();
            Hero.AttackedByMonsterSkill(Prick, Strong, -1);
            int amount = Assert.Single(Hero.mListDamage);
            // Half the strength, 200, parts the two cases: a softened blow reaches at most 133 *
            // 1.25, about 167, while a critical one ignores defence and spirits and lies between
            // 200 * 1.35 = 270 and 330.
            if (Hero.mListFlagMiss[0]) misses++;
            else if (amount < Strong / 2) Assert.InRange(amount, softened * 0.85f - 1, softened * 1.25f);
            else Assert.InRange(amount, Strong / 2 * 1.35f - 1, Strong / 2 * 1.65f);
            Assert.Equal(Hero.GetMaxHp() - amount, Hero.GetHp());
        }

        Assert.InRange(misses, 1, 30);
        // KILLED keeps its 9 turns, while the blows have woken him: SLEEP stays listed with count
        // 0.
        Assert.Equal([9, 0], Hero.GetListAddStatusParam().Select(static s => s.mCount));
        Assert.False(Hero.mFieldPlayerParameter.mIsNoDamage);
    }

    [Fact]
    public void StatusesActForTheirTurnsAndEnd()
    {
        int max = Hero.GetMaxHp();
        // The task is to receive poison. The first attempt has a chance of 0 and gives nothing;
        // the second, with 100, is what attains it.
        Hero.mArrayMission[1] = new() { mMissionType = FIELD_MISSION.ADD_STATUS_PLAYER, mAddStatus = ADD_STATUS.POISON };
        Hero.CheckAddStatus(ADD_STATUS.POISON, 0, 10, 9);
        Assert.Empty(Hero.GetListAddStatusParam());
        Hero.CheckAddStatus(ADD_STATUS.POISON, 100, 10, 2);
        Assert.True(Hero.mFieldPlayerParameter.mArrayAttainMissionFlag[1]);
        Hero.CheckAddStatus(ADD_STATUS.KUACKA, 100, 0, 2);
        Hero.CreateAddStatusObject();
        Assert.Same(Hero.mPlayerAvatarQuacka, Hero.mPlayerAvatar);

        PassTurn();
        // Power 10 takes a tenth of the full life, give or take a fifth: 8 to 12 percent, with one
        // point for rounding.
        Assert.InRange(Hero.GetHp(), max - max * 0.12f - 1, max - max * 0.08f + 1);
        Assert.True(Hero.IsAddStatus(ADD_STATUS.KUACKA));
        PassTurn();
        int left = Hero.GetHp();
        Assert.Same(Hero.mPlayerAvatarNormal, Hero.mPlayerAvatar);
        PassTurn();

        // Both statuses had a count of 2, so the third turn costs no life, and passing it has
        // cleared the spent entries from the list.
        Assert.Equal(left, Hero.GetHp());
        Assert.Empty(Hero.GetListAddStatusParam());
        // The elements add as much again.
        Array.Fill(Hero.mFieldPlayerParameter.mArrayElementPower, 500);
        Hero.CheckAddStatus(ADD_STATUS.FIRE_UP, 100, 50, 1);
        // 50 percent more fire makes 500 into 750; water is left alone.
        Assert.Equal((750, 500), (Hero.GetElementPower(ELEMENT.FIRE), Hero.GetElementPower(ELEMENT.WATER)));
        Hero.CheckAddStatus(ADD_STATUS.HUMMING, 100, 5, 1);
        PassTurn();
        Assert.InRange(Hero.GetHp() - left, (int)(max * 0.09f), (int)(max * 0.11f));

        // A cure leaves what is good.
        Hero.CheckAddStatus(ADD_STATUS.ATTACK_UP, 100, 10, 3);
        Hero.CheckAddStatus(ADD_STATUS.BURNED, 100, 10, 3);
        Hero.CheckRemoveStatus(is_remove_bad: true, is_remove_good: false, is_remove_all: false);
        // ATTACK_UP keeps its 3 turns and BURNED drops to 0, still listed because no turn has
        // passed since.
        Assert.Equal([3, 0], Hero.GetListAddStatusParam().Select(static s => s.mCount));
    }

    [Fact]
    public void ALinkMayWaitUntilLittleLifeIsLeft()
    {
        // The ref lets the changes below reach the hero's own parameters.
        ref var hero = ref Hero.mFieldPlayerParameter;
        int before = Hero.GetAttackPower();
        hero.mIsLinkStartDanger = true;
        hero.mListAddStatusLink.Add(new() { mAddStatusLink = CAddStatusLinkData.ADD_STATUS_LINK.LINK_ATTACK_UP, mPower = 50 });
        Assert.Equal(before, Hero.GetAttackPower());

        // A fifth of his life is left after this, and only then does the link's 50 percent count.
        Hero.HpDamaged(hero.mMaxHp * 4 / 5);
        Hero.CreateDamagePop();

        Assert.Equal(before * 3 / 2, Hero.GetAttackPower());
        int left = Hero.GetHp();
        hero.mListAddStatusLink.Add(new() { mAddStatusLink = CAddStatusLinkData.ADD_STATUS_LINK.LINK_HUMMING, mPower = 10 });
        PassTurn();
        Assert.True(Hero.GetHp() > left);
    }

    [Fact]
    public void WhoSleepsLosesATurn()
    {
        var (turn, mana) = (Hero.mFieldPlayerParameter.mTurnCount, Hero.mFieldPlayerParameter.mMana);
        Hero.CheckAddStatus(ADD_STATUS.SLEEP, 100, 0, 2);

        PassTurn();

        // PassTurn waits until the dice are idle, which they are not in the turn slept through.
        // One call thus spans two turns, with one mana for each, and uses up the count of 2.
        Assert.Equal((turn + 2, mana + 2), (Hero.mFieldPlayerParameter.mTurnCount, Hero.mFieldPlayerParameter.mMana));
        Assert.False(Hero.IsAddStatus(ADD_STATUS.SLEEP));
    }
}
