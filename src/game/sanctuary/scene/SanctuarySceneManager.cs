/*
 * Puts a SanctuaryGameManager under the scene's root in Init, has it request the district's
 * resources in LoadStart and build the place in LoadEnd, then steps it from Execute.
 */
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Loads the place of the sanctuary that the player goes to, and steps it.</summary>
public sealed class SanctuarySceneManager(SanctuaryScene root) : InteriorSceneManager
{
    private SanctuaryGameManager mSanctuaryGameManager = null!;

    /// <summary>
    /// Read anew at each use, so it must stay the same from LoadStart to LoadEnd: otherwise
    /// Initialize logs an error and builds nothing.
    /// </summary>
    private static DefineSanctuary.SANCTUARY_DISTRICT District => PlayerManager.GetPlayerDataManager()!.GetMoveSanctuary();

    public override void Init()
    {
        mSanctuaryGameManager = SceneObject.Create("SanctuaryGameManager", root.Object).Add<SanctuaryGameManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart()
    {
        mSanctuaryGameManager.LoadResource(District);
        if (District == DefineSanctuary.SANCTUARY_DISTRICT.HOKORA) UIManager.AtlasManager.LoadStart(UI_ATLAS.ICON_RECIPE);
    }

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        // Precedes Initialize, which at once puts recipe icons over flowers that are still
        // growing.
        if (District == DefineSanctuary.SANCTUARY_DISTRICT.HOKORA) UIManager.AtlasManager.Setup(UI_ATLAS.ICON_RECIPE);
        mSanctuaryGameManager.Initialize(District);
    }

    protected override void Execute() => mSanctuaryGameManager.UpdateGame();
}
