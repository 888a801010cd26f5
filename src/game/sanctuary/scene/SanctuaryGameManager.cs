using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.DefineSanctuary;

namespace Quorel;

/// <summary>
/// Builds one place of the sanctuary: for the player, with the buttons that lead away from it, or as the backdrop of an event,
/// without them. Events never step it.
/// </summary>
public sealed class SanctuaryGameManager : Component
{
    /// <summary>How far the way to the world stands above the way back, on the screen.</summary>
    private const float ButtonDistance = 58;

    private SanctuaryDistrictManager? mDistrictManager;
    private bool mIsCutScene;

    /// <summary>Asks for everything that a place needs.</summary>
    public void LoadResource(SANCTUARY_DISTRICT district)
    {
        mDistrictManager = district switch
        {
            SANCTUARY_DISTRICT.HOKORA => new SanctuaryHokoraManager(),
            SANCTUARY_DISTRICT.FARM => new SanctuaryGardenManager(SanctuaryPlace.Farm),
            SANCTUARY_DISTRICT.MINE => new SanctuaryGardenManager(SanctuaryPlace.Mine),
            _ => null,
        };
        if (mDistrictManager is null)
        {
            SystemLog.OutputLogError("聖域の目的地設定が不正です.");
            return;
        }
        mDistrictManager.LoadResource();
        PlaceSceneManager.LoadSounds(DefineScene.SCENE.SANCTUARY);
    }

    /// <summary>Makes the place the backdrop of an event; to be said before <see cref="Initialize"/>.</summary>
    public void SetCutSceneFlag(bool flag) => mIsCutScene = flag;

    /// <summary>Builds the place when everything is there that was asked for.</summary>
    public void Initialize(SANCTUARY_DISTRICT district)
    {
        if (mDistrictManager is not { } manager || manager.Place.District != district)
        {
            SystemLog.OutputLogError("聖域のジャンプ先が不定です.");
            return;
        }
        if (mIsCutScene)
        {
            manager.Initialize(Object, true);
        }
        else
        {
            var status = UIManager.GetStatusBar();
            status.IsActive = true;
            status.Get<UIStatusBarController>()!.SetStatus(PlayerManager.GetPlayerDataManager()!.GetPlayerData());
            manager.SetButtons(
                PlaceSceneManager.SetupButton(UIManager.GetButtonReturn(), ID_UI_TEXT_0000013, static () =>
                {
                    PlayerManager.GetPlayerDataManager()!.SetDestTownId(0);
                    SceneStateManager.ChangeScene(DefineScene.SCENE.MYTOWN);
                }),
                PlaceSceneManager.SetupButton(UIManager.GetButtonWorld(), UI_TEXT_WORLD,
                    static () => SceneStateManager.ChangeScene(DefineScene.SCENE.WORLD)));
            UIManager.GetButtonWorld().LocalPosition = new(0, ButtonDistance, 0);
            manager.Initialize(Object, false);
            manager.SetMenuBarController(
                UIManager.Place<UIMenuBarController>(DefineResource.PATH_PREFAB_UI_COMMON + "UI_MenuBar", "UI_MenuBar"));
            manager.Begin();
            SoundManager.PlayBGM(CMapCategoryData.GetData((int)manager.Place.Map).mSoundBgmResourceId, 0);
        }
        EffectManager.Play(manager.Place.Air);
    }

    public void UpdateGame()
    {
        if (mDistrictManager is null) SystemLog.OutputLogError("聖域の呼び出し区画情報が不定です.");
        else mDistrictManager.UpdateGame();
    }

    public void StartCharacterTalkAnimation(SANCTUARY_DISTRICT district) => KeeperOf(district)?.SetStateTalk();

    public void StopCharacterTalkAnimation(SANCTUARY_DISTRICT district) => KeeperOf(district)?.SetStateWait();

    protected override void OnPause(bool isPaused)
    {
        if (!isPaused && !mIsCutScene && mDistrictManager is { IsBuilt: true }) mDistrictManager.ResumeTime();
    }

    private SanctuaryKeeperController? KeeperOf(SANCTUARY_DISTRICT district)
    {
        if (mDistrictManager is SanctuaryGardenManager garden && garden.Place.District == district) return garden.Keeper;
        SystemLog.OutputLogError("聖域の区画指定が不正です.");
        return null;
    }
}
