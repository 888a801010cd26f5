namespace Quorel.Gallery;

/// <summary>Makes a short list long, by copies of the rows that it has.</summary>
public sealed class Rows : Component
{
    public int Count = 10;

    protected override void OnCreated()
    {
        int own = Object.Children.Count;
        for (int i = own; i < Count; i++)
        {
            var row = Scene.Instantiate(Object.Children[i - own], Object);
            if (row.Get<Toggle>() is { } toggle) toggle.IsOn = false;
        }
    }
}
