namespace Quorel.Tests.Game;

internal static class Lessons
{
    /// <summary>Lets the player know everything that the game explains, so that no lesson comes between.</summary>
    public static void LearnAllLessons(this PlayerDataManager player)
    {
        for (var type = (CTutorialData.TUTORIAL_TYPE)0; type < CTutorialData.TUTORIAL_TYPE.MAX; type++)
            player.SetTutorialCompleteFlag(type, true);
    }
}
