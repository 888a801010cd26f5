/*
 * Throws the field dice and checks how wishes fix the faces, how two dice add up and how they
 * count the steps down. Wish turns words into calls on the controller, Roll starts a throw, and
 * Count sets the steps to show. Roll and Count then run a fixed number of frames, so the tests can
 * read a settled result.
 */
namespace Quorel.Tests.Game;

[Provokes("範囲外の Canvas")]
public sealed class FieldDiceTests : PlayerTest
{
    private readonly FieldDiceController die;

    public FieldDiceTests()
    {
        UIManager.Initialize();
        die = SceneObject.Create("Dice_Main").Add<FieldDiceController>();
        die.Initialize();
    }

    /// <summary>
    /// Gives the wishes in the order of their calls, then the faces expected on the main and the
    /// second die, with -1 for no second die. A 5 beats 123, 456 wins when set after 123, and
    /// double frees the second die from the 3 of plus.
    /// </summary>
    public static TheoryData<string, int[], int[]> Wishes => new()
    {
        { "", [1, 2, 3, 4, 5, 6], [-1] },
        { "5 123", [5], [-1] },
        { "123 456", [4, 5, 6], [-1] },
        { "16", [1, 6], [-1] },
        { "6 plus", [6], [3] },
        { "plus double", [1, 2, 3, 4, 5, 6], [1, 2, 3, 4, 5, 6] },
    };

    [Theory]
    [MemberData(nameof(Wishes))]
    public void StatusesSayHowTheDieFalls(string wishes, int[] main, int[] second)
    {
        var fallen = new HashSet<int>();
        var fallenSecond = new HashSet<int>();
        // In 120 throws a given face of six stays away with a chance of about 3 in ten billion, so
        // the sets can be compared exactly.
        for (int i = 0; i < 120; i++)
        {
            die.Reset();
            foreach (string wish in wishes.Split(' ')) Wish(wish);
            Roll();
            fallen.Add(die.mDiceValue);
            fallenSecond.Add(die.mDiceValueSub);
            // A second value of -1 adds nothing, while a 6 with a plus of 3 gives 9.
            Assert.Equal(die.mDiceValue + Math.Max(0, die.mDiceValueSub), die.GetActionPoint());
        }
        Assert.Equal(main, fallen.Order());
        Assert.Equal(second, fallenSecond.Order());
    }

    [Fact]
    public void AFaceThatWaitsForItsRollOutlivesThePhase()
    {
        // Both faces are asked for before the first throw. The 1 falls, and the 2 must outlast
        // Reset to fall next.
        die.SetNextDice2();
        die.SetNextDice1();
        Roll();
        Assert.Equal(1, die.mDiceValue);
        die.Reset();
        Roll();
        Assert.Equal(2, die.mDiceValue);
    }

    [Fact]
    public void TheDiceCountDownTheStepsAndGo()
    {
        die.SetNextDice6();
        die.SetNextDicePlus(2);
        Roll();

        // The throw was 6 and 2. For 7 steps both dice are needed, for 3 the main one is enough,
        // and at 0 that goes too.
        Count(7);
        Assert.NotNull(Scene.Find("Dice_Sub"));
        Count(3);
        Assert.True(die.Object.IsActive);
        Assert.Null(Scene.Find("Dice_Sub"));
        Count(0);
        Assert.False(die.Object.IsActive);
    }

    private void Wish(string wish)
    {
        switch (wish)
        {
            case "5": die.SetNextDice5(); break;
            case "6": die.SetNextDice6(); break;
            case "16": die.SetNextDice16(); break;
            case "123": die.SetNextDice123(); break;
            case "456": die.SetNextDice456(); break;
            case "plus": die.SetNextDicePlus(3); break;
            case "double": die.SetDiceDouble(); break;
        }
    }

    private void Roll()
    {
        die.SetStateRolling();
        Frames(40);
    }

    private void Count(int steps)
    {
        die.mActionPointGoal = steps;
        die.SetStateRotate();
        Frames(200);
    }
}
