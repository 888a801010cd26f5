/*
 * Says hello, fetches twelve recommended users and asks for the information of them all; beyond
 * the completions, only the number of ids is checked.
 */
namespace Quorel.Tests;

public sealed class RequestTests : ServerTest
{
    [Fact]
    public void Smoke()
    {
        var player = Player;
        Await(player.NetworkRequestHello);
        player.mPlayerData.mPlayerCharacterName = "ポポ";
        Await(player.NetworkRequestGetRecommendUser);
        string[] ids = player.GetArrayRecommendUserId()!;
        Assert.Equal(12, ids.Length);
        Await(done => player.NetworkRequestGetUserInfo(done, ids));
        foreach (var u in player.GetLastUserInformationOthers()!) Console.WriteLine(RecordJson.Write(u));
    }
}
