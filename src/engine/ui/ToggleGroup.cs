namespace Quorel.Engine;

/// <summary>Lets at most one of its toggles be on: tabs, pages, choices.</summary>
public sealed class ToggleGroup : Component
{
    /// <summary>Whether a tap on the toggle that is on turns it off.</summary>
    public bool MayBeOff;

    private readonly List<Toggle> members = [];

    /// <summary>The toggle that is on.</summary>
    public Toggle? Chosen
    {
        get
        {
            foreach (var member in members)
            {
                if (member.IsOn) return member;
            }
            return null;
        }
    }

    internal void Add(Toggle toggle)
    {
        if (members.Contains(toggle)) return;
        members.Add(toggle);
        if (toggle.IsOn) SwitchOffOthers(toggle);
    }

    internal void Remove(Toggle toggle) => members.Remove(toggle);

    internal void SwitchOffOthers(Toggle chosen)
    {
        for (int i = 0; i < members.Count; i++)
        {
            if (!ReferenceEquals(members[i], chosen)) members[i].IsOn = false;
        }
    }
}
