/*
 * Every list has a short number of its own, and both must change together: the public methods pass
 * a list to one of three generic helpers, and adding and removing also pass its number by
 * reference. The helper moves that number by one rather than counting the list, so a number that
 * was already wrong stays wrong. Code that changes a list directly has to adjust the number
 * itself.
 */
namespace Quorel;

/// <summary>Adding, removing and replacing what stands on the time line; the numbers of the lists follow.</summary>
public sealed partial class ActionTimeData
{
    public void animationDataAdd() => Add(animationData, new() { use = true }, ref animationDataCnt);

    public void animationDataRemove(int index) => Remove(animationData, index, ref animationDataCnt);

    public void setAnimationData(int index, ActionFileDataLight data) => Replace(animationData, index, data);

    public void effectDataAdd() => Add(effectFileData, new() { use = true }, ref effectFileDataCnt);

    public void effectDataRemove(int index) => Remove(effectFileData, index, ref effectFileDataCnt);

    public void setEffectData(int index, ActionFileData data) => Replace(effectFileData, index, data);

    public void seDataAdd() => Add(seFileData, new() { use = true }, ref seFileDataCnt);

    public void seDataRemove(int index) => Remove(seFileData, index, ref seFileDataCnt);

    public void setSeData(int index, ActionFileDataLight data) => Replace(seFileData, index, data);

    /// <summary>
    /// A new hit starts with two more flags set than new entries of the other kinds, which get only
    /// use.
    /// </summary>
    public void collisionDataAdd() =>
        Add(collisionData, new() { use = true, isDamageMotion = true, isAddStatus = true }, ref collisionDataCnt);

    public void collisionDataRemove(int index) => Remove(collisionData, index, ref collisionDataCnt);

    public void setCollisionData(int index, ActionCollisionData data) => Replace(collisionData, index, data);

    public void addStatusDataAdd() => Add(addStatusData, new() { use = true }, ref addStatusDataCnt);

    public void addStatusDataRemove(int index) => Remove(addStatusData, index, ref addStatusDataCnt);

    public void setAddStatusData(int index, ActionAddStatusData data) => Replace(addStatusData, index, data);

    public void cameraDataAdd() => Add(cameraData, new() { use = true }, ref cameraDataCnt);

    public void cameraDataRemove(int index) => Remove(cameraData, index, ref cameraDataCnt);

    public void setCameraData(int index, ActionCameraShakeData data) => Replace(cameraData, index, data);

    public void timeControllDataAdd() => Add(timeControllData, new() { use = true }, ref timeControllDataCnt);

    public void timeControllDataRemove(int index) => Remove(timeControllData, index, ref timeControllDataCnt);

    public void setActionTimeControllData(int index, ActionTimeControllData data) => Replace(timeControllData, index, data);

    public void uniqueEffectDataAdd() => Add(uniqueEffectData, new() { use = true }, ref uniqueEffectDataCnt);

    public void uniqueEffectDataRemove(int index) => Remove(uniqueEffectData, index, ref uniqueEffectDataCnt);

    public void setUniqueEffectData(int index, ActionUniqueEffectData data) => Replace(uniqueEffectData, index, data);

    private static void Add<T>(List<T> list, T data, ref short count)
    {
        // Goes to the end whatever its targetTime, so its index is the list's former length.
        list.Add(data);
        count++;
    }

    private static void Remove<T>(List<T> list, int index, ref short count)
    {
        // A bad index must leave before the number is lowered. Entries behind the removed one move
        // up: taking 1 out of three turns the former 2 into 1, so indices held elsewhere go stale.
        if (index < 0 || index >= list.Count) return;
        list.RemoveAt(index);
        count--;
    }

    private static void Replace<T>(List<T> list, int index, T data)
    {
        // Stores the given object itself, not a copy. The length stays, so no number is needed;
        // with three entries, index 3 is ignored, not appended.
        if (index >= 0 && index < list.Count) list[index] = data;
    }
}
