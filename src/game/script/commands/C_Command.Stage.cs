/*
 * Script commands for music and sounds, the fading of the screen, the background with its
 * buildings, and the scene that follows the event. They pass scaled numbers on to the sound, fade
 * and background managers: levels and colours come in hundredths, times are multiplied by
 * TIME_CORRECT. Changing the map also adapts the camera and the characters to the new background.
 * The next scene is only noted in the player's event parameters, not entered here.
 */
using static Quorel.CMapCategoryData;
using static Quorel.DefineSanctuary;
using static Quorel.DefineScene;

namespace Quorel;

/// <content>Music and sounds, the curtain, the place, and where the game goes on.</content>
public sealed partial class C_Command
{
    internal void _bgm_change(long musicID) => SoundManager.PlayBGM((int)musicID, 0);

    internal void _bgm_stop(long fadeTime) => SoundManager.PauseBGM(fadeTime * TIME_CORRECT);

    internal void _bgm_continue(long fadeTime) => SoundManager.UnPauseBGM(fadeTime * TIME_CORRECT);

    internal void _bgm_fade(long volume, long fadeTime) => SoundManager.ChangeBGMVolume(volume * 0.01f, fadeTime * TIME_CORRECT);

    /// <returns>The sound's number; -1 if it isn't heard.</returns>
    internal int _sound_play(long soundID) => SoundManager.PlaySE(PathOfSound(soundID));

    /// <inheritdoc cref="_sound_play"/>
    internal int _sound_loop_play(long soundID) => SoundManager.PlaySE(PathOfSound(soundID), true);

    internal void _sound_abort(long soundid) => SoundManager.StopSE((int)soundid);

    /// <summary>The one change that the script waits for.</summary>
    internal void _sound_change_volume(long seTrackID, long start_volume, long target_volume, long fadeTime)
    {
        float time = 0, duration = fadeTime * TIME_CORRECT;
        // Sets the start volume at once, so that the sound doesn't keep its old one until the
        // first step below.
        SoundManager.ChangeSEVolume((int)seTrackID, start_volume * 0.01f);
        Wait(() =>
        {
            // Each call adds the time since the last one, and the wait ends when the whole
            // duration is reached. From 20 to 80 over 2 seconds, the volume after 0.5 seconds is
            // 0.35.
            time += ScriptEngine.s_sys!.delta;
            // Zero is caught before the division and goes straight to the target; a negative
            // duration stays at the start volume. Both end at the first call.
            float part = duration < 0 ? 0 : duration == 0 ? 1 : time / duration;
            SoundManager.ChangeSEVolume((int)seTrackID, Maths.Lerp(start_volume * 0.01f, target_volume * 0.01f, part));
            return time >= duration;
        });
    }

    internal void _set_fade_color(long r, long g, long b) => mFadeController?.SetFadeColor(r * 0.01f, g * 0.01f, b * 0.01f, 1);

    internal void _scene_fade(long brightness, long fadeTime) =>
        mFadeController?.StartFade(brightness * 0.01f, fadeTime * TIME_CORRECT);

    internal int _scene_get_bgmnumber() => mBgManager?.GetBgSoundBGMResourceId() ?? 0;

    internal void _scene_change_map(long mapID, long origin)
    {
        if (mBgManager is null) return;
        // Has to come first: the camera, the characters' scale and their visibility below are all
        // taken from the background that it loads.
        mBgManager.LoadBg((int)mapID, (CQuestEnum.EVENT_ORIGIN)origin);
        mCameraController?.CheckCameraProjection(mBgManager.GetBgCategory());
        if (mCharacterManager is null) return;
        mCharacterManager.SetCharacterScaleByChangeBg(mBgManager.GetBgId());
        // Switches the object of the whole character manager, by the same answer that lets
        // _character_create make anybody.
        mCharacterManager.Object.IsActive = mBgManager.GetCharacterActive();
    }

    // Buildings of the backdrop; the player's own town stays as it is.
    internal void _scene_removeall_mytown_building() => mBgManager?.RemoveTownBuildingAll();

    /// <summary>
    /// Passes -1 in place of an anchor; the command below lets the script name one.
    /// </summary>
    internal void _scene_set_building(long building_category_id, long building_level) =>
        mBgManager?.SetBuilding((int)building_category_id, (int)building_level, -1);

    internal void _set_building_buildingAnchor(long building_category_id, long building_level, long building_anchor) =>
        mBgManager?.SetBuilding((int)building_category_id, (int)building_level, (int)building_anchor);

    internal void _scene_remove_building(long building_category_id) => mBgManager?.RemoveBuilding((int)building_category_id);

    /// <summary>Says in which place the game goes on after the event.</summary>
    internal void _set_next_map_aferevent(long mapID)
    {
        if (mPlayerDataManager is null) return;
        // Farm, mine and hokora are one scene and differ only in the district, so that has to be
        // stored besides the scene.
        var (scene, district) = (MAP_CATEGORY)CMapData.GetData((int)mapID).mCategory switch
        {
            MAP_CATEGORY.MAP_TOWN => (SCENE.MYTOWN, SANCTUARY_DISTRICT.NONE),
            MAP_CATEGORY.MAP_FIELD => (SCENE.FIELD, SANCTUARY_DISTRICT.NONE),
            MAP_CATEGORY.MAP_WORLD => (SCENE.WORLD, SANCTUARY_DISTRICT.NONE),
            MAP_CATEGORY.MAP_MYROOM => (SCENE.MYHOME, SANCTUARY_DISTRICT.NONE),
            MAP_CATEGORY.MAP_HOUSE => (SCENE.VILLAGER, SANCTUARY_DISTRICT.NONE),
            MAP_CATEGORY.MAP_FARM => (SCENE.SANCTUARY, SANCTUARY_DISTRICT.FARM),
            MAP_CATEGORY.MAP_MINE => (SCENE.SANCTUARY, SANCTUARY_DISTRICT.MINE),
            MAP_CATEGORY.MAP_HOKORA => (SCENE.SANCTUARY, SANCTUARY_DISTRICT.HOKORA),
            _ => (SCENE.NONE, SANCTUARY_DISTRICT.NONE),
        };
        // Leaves before anything is written, so a map without a scene keeps the destination that
        // was set earlier.
        if (scene == SCENE.NONE)
        {
            SystemLog.OutputLogError("遷移できるシーンがありません！");
            return;
        }
        // Written only for the sanctuary; any other destination leaves the stored district as it
        // was.
        if (district != SANCTUARY_DISTRICT.NONE) mPlayerDataManager.SetMoveSanctuary(district);
        // Copies the event parameters with only the next scene changed, so quest, trigger and mode
        // survive; the copy counts only once it is handed back.
        mPlayerDataManager.SetEventParam(mPlayerDataManager.GetEventParam() with { mNextScene = scene });
    }
}
