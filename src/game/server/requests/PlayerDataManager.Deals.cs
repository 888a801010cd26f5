using System.Collections;

namespace Quorel;

/// <content>
/// A deal is whole or hasn't happened, whenever the program ends. The save decides: it isn't written while a deal is open, and
/// every start brings the server's items back to those of the save. A deal is open from its first request until the completion
/// of its last one has run; one that goes on over frames without a request says so by <see cref="HoldSaving"/>.
/// </content>
public sealed partial class PlayerDataManager
{
    private readonly OpenClaims claims = new();
    private int openSteps;
    private bool isSavingHeld;

    /// <summary>The record holds the first half of a deal whose second half will never come.</summary>
    private bool isDealBroken;

    /// <summary>Whether the record may hold half a deal.</summary>
    public bool IsDealOpen => openSteps > 0 || isSavingHeld || isDealBroken;

    /// <summary>What follows counts only as a whole: nothing is saved until <see cref="ResumeSaving"/> or the scene's end.</summary>
    public void HoldSaving() => isSavingHeld = true;

    /// <summary>Saves what was held, at once or when the requests of a deal are through.</summary>
    public void ResumeSaving()
    {
        if (!isSavingHeld) SystemLog.OutputLogError("Saving goes on, but nobody has held it: the deal could have been torn.");
        SaveAtSceneEnd();
    }

    /// <summary>The end of a scene ends whatever was held in it.</summary>
    public void SaveAtSceneEnd()
    {
        isSavingHeld = false;
        SavePlayerData();
    }

    /// <summary>Does what a new start would do about a deal that was given up, and then goes on.</summary>
    public void UndoBrokenDeal(Action then)
    {
        if (!isDealBroken)
        {
            then();
            return;
        }
        isDealBroken = false;
        LoadPlayerData();
        NetworkRequestSettleItems(then);
    }

    /// <summary>A request that is a step of a deal. The record is saved behind the last one.</summary>
    private void Deal<TResult>(Func<ServerAPI<TResult>> prepare, Action<TResult> succeed) where TResult : class, new() =>
        StartRoutine(TakeStep(prepare, succeed));

    /// <summary>A step that the server can't take back.</summary>
    private void Claim<TResult>(string claim, Func<ServerAPI<TResult>> prepare, Action<TResult> succeed) where TResult : class, new()
    {
        TryWrite(() => claims.Open(claim));
        Deal(prepare, result =>
        {
            claims.Meet(claim);
            succeed(result);
        });
    }

    private IEnumerator TakeStep<TResult>(Func<ServerAPI<TResult>> prepare, Action<TResult> succeed) where TResult : class, new()
    {
        bool isTaken = false;
        openSteps++;
        yield return StartRoutine(Exchange(prepare, result =>
        {
            // The step counts during its completion, which may send the next one.
            succeed(result);
            isTaken = true;
            openSteps--;
            SavePlayerData();
        }, null));
        if (isTaken) yield break;
        openSteps--;
        isDealBroken = true;
        LeaveBrokenDeal();
    }

    /// <summary>Only the title can undo a deal.</summary>
    private void LeaveBrokenDeal()
    {
        if (isDealBroken && SceneStateManager.GetSceneLevel() > DefineScene.SCENE.TITLE)
            SceneStateManager.BreakOff(DefineScene.SCENE.TITLE);
    }
}
