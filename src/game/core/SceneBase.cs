namespace Quorel;

/// <summary>
/// What a scene consists of for <see cref="SceneStateManager"/>, which calls these in their order. The root component of a
/// scene's template makes the scene's manager when it is created and registers it.
/// </summary>
public abstract class SceneBase
{
    public void Regist() => SceneStateManager.RegistScene(this);

    public virtual void Init() { }

    public virtual void LoadStart() { }

    /// <summary>Asked once a frame until everything is there.</summary>
    public virtual bool Loading() => false;

    public virtual void LoadEnd() { }

    /// <summary>Called once a frame while the scene runs.</summary>
    public virtual void Update() { }

    public virtual void Exit() { }

    /// <summary>What every scene from the title on does when it ends: its resources age, its windows and sounds go.</summary>
    protected static void CleanUp()
    {
        ResourceLoader.CheckOldTempResource();
        ResourceLoader.ReleaseByCategory(DefineResource.RESOURCE_CATEGORY.TEMP_RELEASE);
        EffectResourceManager.ReleaseByCategory(DefineResource.RESOURCE_CATEGORY.EFFECT);
        EffectManager.ReleaseAll();
        UIManager.CleanUpManager();
        SoundManager.StopBGM(0);
        SoundManager.ReleaseAllBGM();
        SoundManager.ChangeBGMVolume(1, 0);
        SoundManager.StopAllSE();
    }
}
