using static Quorel.DefineUI;
using static Quorel.DefineUI.UI_CALL_DEFINITION;

namespace Quorel.Tests.Game;

/// <summary>
/// Opens any window of the running game at a word: "!question" and Enter. It waits for the title, clears it away and gives the
/// player something to show; then an object "Stage" appears. What can be opened stands in <see cref="WindowCases"/>.
/// </summary>
public sealed class WindowStage : WordStage
{
    private static readonly UI_CALL_DEFINITION[] windows =
    [
        FULLSCREEN_FILTER, FULLSCREEN_MESSAGE, NAME_INPUT, REVIEW, PLAYER_STATUS, HELP_MAIN, HELP_CONTACT, HELP_CREDIT,
        HELP_OTHER, HELP_PASSWORD,
    ];

    private int phase;

    protected internal override void OnStep()
    {
        if (phase == 0 && Scene.Find("UI_Title") is { } title)
        {
            title.IsActive = false;
            foreach (var window in windows) UIManager.Load(window);
            LoadPicture(CCharacterDefine.CHARACTER_ENUM.REVIEW_01);
            LoadPicture(CCharacterDefine.CHARACTER_ENUM.REVIEW_02);
            phase = 1;
        }
        else if (phase == 1 && ResourceLoader.IsEndAll())
        {
            WindowCases.PreparePlayer(PlayerManager.GetPlayerDataManager()!.GetPlayerData());
            SceneObject.Create("Stage");
            phase = 2;
        }
        else if (phase == 2)
        {
            Listen();
        }
    }

    private static void LoadPicture(CCharacterDefine.CHARACTER_ENUM role) =>
        UIManager.LoadSpriteCharacterImage(CCharacterDefine.GetData((int)role).mCharacterId);

    protected override void Do(string word)
    {
        // An exchange with the server goes on behind a closed window; what is open from before must not be in the picture.
        foreach (var window in Enum.GetValues<UI_CALL_DEFINITION>())
        {
            if (window > NONE && window != LOADING && !UIManager.IsClosed(window)) UIManager.Close(window);
        }
        WindowCases.Open(word);
    }
}
