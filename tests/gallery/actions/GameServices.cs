/*
 * Sets up the static managers that load and play actions and effects, then updates them in every
 * step. Tables are filled before any manager starts, and ActionStage relies on these updates for
 * its loading to end.
 */
namespace Quorel.Gallery;

/// <summary>Those services of the game that actions need, stepped as the game does: tables, resources, effects.</summary>
public sealed class GameServices : Component
{
    protected override int Order => -2;

    protected override void OnCreated()
    {
        foreach (var table in TableFile.Data) table.Store.Setup(Assets.Load<TextAsset>(table.Path));
        ResourceLoader.Initialize();
        // The loop after this updates the loader until nothing is pending, so the later managers
        // start with loading finished.
        EffectManager.LoadResource();
        while (!ResourceLoader.IsEndAll()) ResourceLoader.Update();
        EffectResourceManager.Initialize();
        SoundResourceManager.Initialize();
        EffectManager.Initialize();
        ActionManager.Init();
    }

    protected override void OnStep()
    {
        ResourceLoader.Update();
        SoundResourceManager.Update();
        SoundManager.Update();
        EffectResourceManager.Update();
        EffectManager.Update();
        ActionManager.Update();
    }
}
