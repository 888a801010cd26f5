using static Quorel.DefineText.TEXT_CALL_DEFINITION;

namespace Quorel;

/// <content>
/// What the server hands out. Its last answers stay here for the windows; the caller puts what was received into the record.
/// </content>
public sealed partial class PlayerDataManager
{
    private UserPresentInfo[]? mArrayUserPresentInfo;
    private ReceiveLoginBonus[]? mArrayReceiveLoginBonus;

    /// <summary>The present box as the server last told of it.</summary>
    public UserPresentInfo[]? GetArrayUserPresentInfo() => mArrayUserPresentInfo;

    /// <summary>The login bonuses as the server last told of them.</summary>
    public ReceiveLoginBonus[]? GetArrayReceiveLoginBonus() => mArrayReceiveLoginBonus;

    /// <summary>Those of several presents that the player can hold, all together.</summary>
    public UserPresentInfo[] GetFitting(UserPresentInfo[] presents)
    {
        var taken = new Dictionary<uint, long>();
        return Array.FindAll(presents, present =>
        {
            long sum = taken.GetValueOrDefault(present.item_id) + present.item_num;
            bool isFitting = sum <= RoomFor((int)present.item_id);
            if (isFitting) taken[present.item_id] = sum;
            return isFitting;
        });
    }

    public void NetworkRequestGetPresentBoxList(Action? completion) =>
        Request(() => new ServerAPIGetPresentBoxList(), result =>
        {
            mArrayUserPresentInfo = result.present_box_list;
            completion?.Invoke();
        });

    /// <summary>Takes a present.</summary>
    /// <param name="completion">Gets the item and its number; it doesn't run if the present is gone.</param>
    public void NetworkRequestReceiveItemFromPresentBox(Action<int, int>? completion, string present_id) =>
        Claim(OpenClaims.Presents, () => new ServerAPIReceiveItemsFromPresentBox { receive_user_present_ids = [present_id] }, result =>
        {
            switch (Find(result, present_id))
            {
                case { is_expired: true }:
                    TellNotice(TEXT_NETWORK_ERROR_PRESENT_EXPIRED);
                    break;
                case { had_been_received: true }:
                    TellNotice(TEXT_NETWORK_ERROR_PRESENT_ACCEPTED);
                    break;
                case { is_not_exist: false } present:
                    completion?.Invoke((int)present.item_id, (int)present.item_num);
                    break;
                default:
                    TellNotice(TEXT_NETWORK_ERROR_PRESENT_NOT_EXIST);
                    break;
            }
        });

    /// <summary>Takes several presents; those that are gone are passed over.</summary>
    /// <param name="completion">Gets the items, and their numbers in the same order.</param>
    public void NetworkRequestReceiveItemFromPresentBoxAll(
        Action<List<int>, List<int>>? completion, List<string> list_present_id) => Claim(
        OpenClaims.Presents, () => new ServerAPIReceiveItemsFromPresentBox { receive_user_present_ids = [.. list_present_id] }, result =>
        {
            var received = list_present_id.Select(id => Find(result, id))
                .Where(p => p is { is_expired: false, had_been_received: false, is_not_exist: false }).ToList();
            completion?.Invoke([.. received.Select(p => (int)p!.item_id)], [.. received.Select(p => (int)p!.item_num)]);
        });

    public void NetworkRequestCheckAndReceiveLoginBonus(Action? completion) =>
        Request(() => new ServerAPICheckAndReceiveLoginBonus(), result =>
        {
            mArrayReceiveLoginBonus = result.results;
            completion?.Invoke();
        });

    private static ReceiveItemsFromPresentBoxResult? Find(
        TessilProtocolV1ReceiveItemsFromPresentBoxResult result, string present_id) =>
        Array.Find(result.results, p => p.user_present_id == present_id);
}
