using System.Collections;

namespace Quorel;

/// <summary>Brings every package of the list into the cache; only what isn't there whole is downloaded.</summary>
internal sealed class PkBundleUpdator : Component
{
    private int totalBundleCount, updatedBundleCount, failedBundleCount;

    public bool IsUpdating { get; private set; }

    /// <summary>The part of the packages that has been looked after, 0 to 1.</summary>
    public float UpdatingProgress =>
        totalBundleCount == 0 ? 1 : (float)(updatedBundleCount + failedBundleCount) / totalBundleCount;

    /// <summary>Whether no package failed in the last update.</summary>
    public bool IsUpdateSucceeded => failedBundleCount == 0;

    /// <returns>False while an update is under way.</returns>
    public bool StartUpdate()
    {
        if (IsUpdating) return false;
        StartRoutine(Download(PkRuntimeSystem.GetInstance()!));
        return true;
    }

    private IEnumerator Download(PkRuntimeSystem system)
    {
        IsUpdating = true;
        try
        {
            var infos = system.InfoList.itemsForSerialize;
            totalBundleCount = infos.Count;
            updatedBundleCount = failedBundleCount = 0;
            foreach (var info in infos)
            {
                using var request = PkBundleGetRequest.Create(system, info);
                yield return request.Send();
                if (request.IsError())
                    PkDebug.LogError(nameof(PkBundleUpdator), $"Failed to load bundle from cache or remote: {request.GetError()}");
                using var bundle = request.GetBundle();
                if (bundle is null) failedBundleCount++;
                else updatedBundleCount++;
            }
        }
        finally
        {
            IsUpdating = false;
        }
    }
}
