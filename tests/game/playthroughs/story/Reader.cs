namespace Quorel.Tests.Game;

/// <summary>
/// Gets on with whatever the game tells or teaches while the player is after something else: agrees to every question, turns
/// every page and touches what a lesson points at.
/// </summary>
internal sealed class Reader(Hands hands, IReadOnlyCollection<string> errors)
{
    /// <summary>Seconds of the game that an errand may take, with all that is said on the way.</summary>
    private const float Patience = 400;

    /// <summary>Seconds between two looks at the screen.</summary>
    private const float Beat = 0.3f;

    /// <summary>How the names of those windows begin in which there is nothing to decide.</summary>
    private static readonly string[] notices =
    [
        "UI_Window_Dialog_0", "UI_Tutorial_Popup", "UI_Obtaining", "UI_Choices", "UI_Quest_Status", "UI_Quest_Result", "UI_Request_Result",
        "UI_LoginBonus", "UI_Working", "UI_Lot_CardComplete", "UI_Title", "UI_Rule", "UI_Review", "Name_Input_UI", "UI_Carpenter_Map",
    ];

    private static readonly string[] answers =
        ["Button_OK", "Button_Left_OK", "Button_Center", "Button_01", "Button_Arrow_R", "Button_Close", "Button_Action", "Home"];

    /// <summary>Whether anything has been said since a quest was last celebrated.</summary>
    public bool HasHeardSinceResult { get; private set; }

    /// <summary>Goes on until something is true.</summary>
    /// <param name="errand">What for, in words.</param>
    /// <param name="move">Does the next thing that the screen allows for it, and says whether there was one.</param>
    public void Pursue(string errand, Func<bool> isDone, Func<bool>? move = null)
    {
        hands.Note($"— {errand}");
        for (long begun = Clock.Frame; !isDone(); hands.Host.Run(Beat))
        {
            Assert.True(Clock.Frame - begun < Patience * Clock.StepsPerSecond, $"The player can't {errand}.");
            Assert.True(errors.Count == 0, $"The log has an error: {errors.FirstOrDefault()}");
            if (Sight.Shows("UI_Quest_Result")) HasHeardSinceResult = false;
            else HasHeardSinceResult |= Sight.IsSomebodySpeaking;
            if (Answer() || move?.Invoke() == true || FollowLesson() || Sight.IsFree) continue;
            hands.TapAt(Sight.Blank(), "a blank spot");
        }
    }

    /// <summary>Presses buttons one after the other, each as soon as it can be reached.</summary>
    public void Press(params string[] paths)
    {
        foreach (string path in paths)
        {
            bool isPressed = false;
            Pursue($"press {path}", () => isPressed, () => isPressed = hands.Tap(path));
        }
    }

    /// <summary>Presses the button that lets a notice go on.</summary>
    public bool Answer()
    {
        var buttons = Sight.ButtonsIn(Sight.Windows.Where(static window => notices.Any(window.Name.StartsWith)));
        return answers.Any(answer => buttons.Any(button => button.Name == answer && hands.Tap(button)));
    }

    private bool FollowLesson() =>
        Playing.FindShown("UI_Tutorial_Cover/Mask") is { } opening && hands.TapAt(Sight.MiddleOf(opening), "where the lesson points");
}
