
/*
 * Puts a district of the sanctuary behind an event. Load creates the game manager that Build and
 * LetKeeperTalk use, so it has to run first.
 */
using static Quorel.DefineSanctuary;

namespace Quorel;

/// <summary>A district of the sanctuary; farm and mine have a keeper who can talk.</summary>
internal sealed class SanctuaryBackdrop(SANCTUARY_DISTRICT district) : EventBackdrop
{
    private SanctuaryGameManager sanctuary = null!;

    public override string Name => "SanctuaryGameManager";

    public override void Load(SceneObject root)
    {
        sanctuary = root.Add<SanctuaryGameManager>();
        sanctuary.LoadResource(district);
    }

    public override bool Build()
    {
        sanctuary.SetCutSceneFlag(true);
        sanctuary.Initialize(district);
        return true;
    }

    public void LetKeeperTalk(bool isTalking)
    {
        // In HOKORA the call does nothing, so callers needn't check the district.
        if (district == SANCTUARY_DISTRICT.HOKORA) return;
        if (isTalking) sanctuary.StartCharacterTalkAnimation(district);
        else sanctuary.StopCharacterTalkAnimation(district);
    }

    /// <summary>
    /// The district's effects are given back here by name; whatever is neither HOKORA nor FARM
    /// counts as the mine.
    /// </summary>
    public override void Release() => EffectManager.Release(district switch
    {
        SANCTUARY_DISTRICT.HOKORA => CEffectDefine.EFFECT_ENUM.HOKORA,
        SANCTUARY_DISTRICT.FARM => CEffectDefine.EFFECT_ENUM.FARM,
        _ => CEffectDefine.EFFECT_ENUM.MINE,
    });
}
