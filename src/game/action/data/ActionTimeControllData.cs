namespace Quorel;

/// <summary>A change of pace that action files may carry; nothing plays it.</summary>
[SavedRecord]
public sealed class ActionTimeControllData
{
    public float targetTime;
    public float endTime = -1;
    public int flag;
    public float timeScale = 1;
    public int frame;
    public int nowFrame;
    public bool use;
    public bool played;

    public ActionTimeControllData Clone() => (ActionTimeControllData)MemberwiseClone();
}
