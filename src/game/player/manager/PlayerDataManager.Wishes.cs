/*
 * Holds the villagers' requests in mListRequest and the one under discussion in
 * mRequestEventParam. CheckAddRequest fills the list from the master data, and GetRequestParam and
 * SetRequestStatus then look records up by id. The request under discussion is set on its own,
 * since SetRequestStatus writes to the list alone.
 */
using System.Runtime.InteropServices;
using static Quorel.CQuestEnum;

namespace Quorel;

/// <content>What villagers ask for in conversation.</content>
public sealed partial class PlayerDataManager
{
    public List<PlayerRequestParameter> GetListRequestParam() => mPlayerData.mListRequest;

    /// <summary>An empty record where there is none.</summary>
    public PlayerRequestParameter GetRequestParam(int request_id)
    {
        foreach (var request in mPlayerData.mListRequest)
        {
            if (request.mRequestId == request_id) return request;
        }
        SystemLog.OutputLogWarning("お探しのリクエストが見つかりませんでした");
        var none = new PlayerRequestParameter();
        none.Initialize();
        return none;
    }

    public void SetRequestStatus(int request_id, QUEST_STATUS status)
    {
        // Walks the list's own storage by reference, so the status lands in the stored record and
        // no copy has to be put back. The list mustn't grow or shrink during the walk.
        foreach (ref var request in CollectionsMarshal.AsSpan(mPlayerData.mListRequest))
        {
            if (request.mRequestId == request_id) request.mStatus = status;
        }
    }

    /// <summary>The request that the conversation under way is about.</summary>
    public PlayerRequestParameter GetRequestEventParam() => mPlayerData.mRequestEventParam;

    public void SetRequestEvent(PlayerRequestParameter param) => mPlayerData.mRequestEventParam = param;

    /// <summary>Takes in requests that are new in the master data.</summary>
    public void CheckAddRequest() => AddNewRequests();

    private void AddNewRequests()
    {
        var known = mPlayerData.mListRequest.Select(r => r.mRequestId).ToHashSet();
        foreach (var row in CRequestData.mRequestDataStructDic.Values)
        {
            // Add answers false for an id already in the set, which also skips one repeated in the
            // master data. Known requests keep their status and the needs they were stored with.
            if (!known.Add(row.mREQUEST_ID)) continue;
            mPlayerData.mListRequest.Add(new()
            {
                mRequestId = row.mREQUEST_ID,
                mNeedLayoutObjId = row.mNeedLayoutOBJId,
                mNeedColor = row.mLayoutOBJColorCategory,
                mNeedItemId = row.mNeedItemId,
                mNeedNum = row.mNeedNum,
            });
        }
    }
}
