/*
 * Takes the player's home through its life: Init() creates the MyhomeManager below the scene's
 * root, LoadStart() asks for its resources, LoadEnd() builds the home from them, and Execute()
 * steps it.
 */
namespace Quorel;

/// <summary>Loads the player's home and steps it.</summary>
public sealed class MyhomeSceneManager(MyhomeScene root) : InteriorSceneManager
{
    private MyhomeManager mMyHomeManager = null!;

    public override void Init()
    {
        mMyHomeManager = SceneObject.Create("MyHomeManager", root.Object).Add<MyhomeManager>();
        UIManager.CreateBaseUI();
    }

    public override void LoadStart() => mMyHomeManager.LoadResource();

    public override void LoadEnd()
    {
        ResourceLoader.CloseLoadingWindow();
        mMyHomeManager.Initialize();
    }

    protected override void Execute() => mMyHomeManager.Execute();
}
