namespace Quorel;

/// <summary>Root of the scene that brings the packages up to date.</summary>
public sealed class DownloadScene : Component
{
    protected override void OnCreated() => new DownloadSceneManager(this).Regist();
}
