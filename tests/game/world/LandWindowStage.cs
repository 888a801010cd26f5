/*
 * Leads the land windows through three phases, one step at a time. Phase 0 waits for the title,
 * fills the player through LandWindowCases and starts the loading; phase 1 waits until the loader
 * has finished and then sets up atlases and windows; phase 2 listens for words and updates the
 * windows. Do answers a word by closing what is open and then opening a window or changing the
 * player's stages.
 */
using static Quorel.DefineUI;

namespace Quorel.Tests.Game;

/// <summary>
/// Opens the windows that lead from a land to a stage, at a word. It waits for the title, clears it away and gives the player
/// villagers, eggs and some stages; then an object "Stage" appears.
/// </summary>
public sealed class LandWindowStage : WordStage
{
    private static readonly UI_ATLAS[] atlases =
        [UI_ATLAS.ICON_CHARACTER, UI_ATLAS.ICON_SPIRIT, UI_ATLAS.ICON_AREA_MAP, UI_ATLAS.ICON_AREA_MAP_OBJ];

    private readonly WorldLandWindowManager windows = new();
    private int phase;

    protected internal override void OnStep()
    {
        if (phase == 0 && Scene.Find("UI_Title") is { } title)
        {
            title.IsActive = false;
            LandWindowCases.PreparePlayer();
            foreach (var atlas in atlases) UIManager.AtlasManager.LoadStart(atlas);
            UIManager.Load(UI_CALL_DEFINITION.WORLD_EGG);
            UIManager.RequestTemplate(DefineResource.PATH_PREFAB_UI_COMMON + "UI_Window_RightSide", stays: false);
            windows.LoadResource();
            phase = 1;
        }
        else if (phase == 1 && ResourceLoader.IsEndAll())
        {
            foreach (var atlas in atlases) UIManager.AtlasManager.Setup(atlas);
            // Choosing a stage only creates an object named after it, such as "Gone to 1011", so
            // the choice can be seen in the scene without entering a field.
            windows.Initialize(static (_, _, stage) => SceneObject.Create($"Gone to {stage}"), static () => { },
                static (_, _) => true);
            SceneObject.Create("Stage");
            phase = 2;
        }
        else if (phase == 2)
        {
            Listen();
            windows.Update();
        }
    }

    protected override void Do(string word)
    {
        // What is open from before must not be in the picture.
        foreach (var window in Enum.GetValues<UI_CALL_DEFINITION>())
        {
            // Windows up to and including LOADING in the enum's order are left as they are.
            if (window > UI_CALL_DEFINITION.LOADING && !UIManager.IsClosed(window)) UIManager.Close(window);
        }
        switch (word)
        {
            case "land": windows.SetWorldSelection(1, true); break;
            case "later":
                var lands = TableStore.Of(typeof(CWorldLandData.SWorldLandData)).Rows;
                // The table's row itself is replaced by a copy in chapter 2. Nothing here puts it
                // back, so later words see land 3 in that chapter too.
                lands[3] = CWorldLandData.GetData(3) with { mChapterId = 2, mChapterIdEn = 2 };
                windows.SetWorldSelection(1, true);
                break;
            case "garden": windows.SetWorldSelection(11, true); break;
            case "cleared":
                // This word opens nothing; the stages show when a later word opens a land.
                LandWindowCases.Clear(1011, 1012, 1013, 1021, 1031, 1032, 1033);
                break;
            case "downs":
                LandWindowCases.Clear(2011, 2021, 2022, 2031, 2041);
                windows.SetWorldSelection(2, true);
                break;
            case "events": windows.SetEventWorldSelection(501, true); break;
            case "eggs": LandWindowCases.OpenEggs(); break;
            case "side": LandWindowCases.OpenSide(); break;
            default: throw new ArgumentException(word);
        }
    }
}
