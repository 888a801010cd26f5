namespace Quorel.Tests.Game;

/// <summary>Opens the tutorial whose name is typed.</summary>
public sealed class LessonStage : SettledStage
{
    protected override void Prepare(PlayerData player)
    {
    }

    protected override void Do(string word) => new TutorialManager().Open(Enum.Parse<CTutorialData.TUTORIAL_TYPE>(word), null, false);
}
