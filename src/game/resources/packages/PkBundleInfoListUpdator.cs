using System.Collections;

namespace Quorel;

/// <summary>Fetches the server's package list, compares it with the one in use and puts it in its place.</summary>
internal sealed class PkBundleInfoListUpdator : Component
{
    /// <summary>Seconds that the small list may take before the player may try again.</summary>
    private const double PATIENCE = 15;

    private PkBundleInfoList? fetchedInfoList;

    public bool IsFetching { get; private set; }

    /// <summary>How much of the list has arrived, 0 to 1.</summary>
    public float FetchingProgress { get; private set; }

    /// <summary>Whether there is a fetched list that isn't in use yet.</summary>
    public bool IsFetchSuceeded => fetchedInfoList is not null;

    /// <returns>False while a fetch is under way.</returns>
    public bool StartFetch()
    {
        if (IsFetching) return false;
        IsFetching = true;
        fetchedInfoList = null;
        FetchingProgress = 0;
        StartRoutine(Download());
        return true;
    }

    /// <summary>Whether there are other packages on the server than those in use.</summary>
    public bool IsNeedToUpdate()
    {
        if (fetchedInfoList is null)
        {
            PkDebug.LogWarning(nameof(PkBundleInfoListUpdator), "Check need to update bundle info list, but not fetched yet.");
            return false;
        }
        return fetchedInfoList.CalcIntegratedHashOfItems()
            != PkRuntimeSystem.GetInstance()!.InfoList.CalcIntegratedHashOfItems();
    }

    /// <summary>Puts the fetched list in use.</summary>
    public bool UpdateInfoList()
    {
        if (fetchedInfoList is null) return false;
        if (!PkRuntimeSystem.GetInstance()!.SaveBundleInfoList(fetchedInfoList))
        {
            PkDebug.LogError(nameof(PkBundleInfoListUpdator), "Failed to save bundle info list.");
            return false;
        }
        fetchedInfoList = null;
        return true;
    }

    private IEnumerator Download()
    {
        try
        {
            var system = PkRuntimeSystem.GetInstance()!;
            if (!system.HasServer)
            {
                fetchedInfoList = system.InfoList;
                FetchingProgress = 1;
                yield break;
            }
            // The server that comes with the game starts beside it.
            while (ServerAddress.Current is { IsCompleted: false }) yield return null;
            using var request = PkWebGetRequest.Create(system.ResolveRemoteUrl(PkBundleInfoList.FILE), PATIENCE);
            request.Send();
            while (!request.IsDone())
            {
                FetchingProgress = request.GetProgress();
                yield return null;
            }
            Read(request, system);
        }
        finally
        {
            IsFetching = false;
        }
    }

    private void Read(PkWebGetRequest request, PkRuntimeSystem system)
    {
        if (request.GetData() is not { } data)
        {
            FetchingProgress = 0;
            PkDebug.LogError(nameof(PkBundleInfoListUpdator), $"Failed to download bundle info list: {request.GetError()}");
            return;
        }
        FetchingProgress = 1;
        fetchedInfoList = PkJsonIO.LoadFromMemory<PkBundleInfoList>(data, system.Crypto);
        if (fetchedInfoList is null)
            PkDebug.LogError(nameof(PkBundleInfoListUpdator), "Downloaded bundle info list is not proper.");
    }
}
