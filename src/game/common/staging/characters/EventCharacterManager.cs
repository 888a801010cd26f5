namespace Quorel;

/// <summary>
/// The characters of an event. Each has a handle, a number that no other gets; several may be the same person, and then the one
/// who came first answers to the person's id.
/// </summary>
public sealed class EventCharacterManager : Component
{
    /// <summary>Lies at the feet of every character.</summary>
    public static string ShadowPath =>
        CResourcePathData.GetData((int)CResourcePathData.RESOURCE_CATEGORY.PREFAB_COMMON).mPath + "CharacterShadow";

    private readonly List<Player> mListCharacter = [];
    private int mFreeOffset;

    /// <summary>Brings in somebody, who isn't seen before he is shown.</summary>
    /// <param name="bg_id">The map of the background, which says how large characters are; -1 for none.</param>
    /// <returns>The handle; -1 if the model isn't there.</returns>
    public int AddCharacter(int character_id, int bg_id)
    {
        if (CreateCharacter(character_id) is not { } controller) return -1;
        int handle = mFreeOffset++;
        controller.Object.Name = $"Character_{handle:00}";
        mListCharacter.Add(new(character_id, handle, controller, controller.Object.LocalScale));
        if (bg_id >= 0) controller.Object.LocalScale *= ScaleOn(bg_id);
        return handle;
    }

    /// <summary>Takes away everybody who is that person.</summary>
    public void DeleteCharacter(int character_id) => Delete(p => p.Id == character_id);

    public void DeleteCharacterForHandle(int index) => Delete(p => p.Handle == index);

    public EventCharacterController? GetController(int character_id)
    {
        foreach (var player in mListCharacter)
        {
            if (player.Id == character_id) return player.Controller;
        }
        SystemLog.OutputLogError("キャラクターが見つかりませんでした.[GetController] " + character_id);
        return null;
    }

    public EventCharacterController? GetControllerForHandle(int index)
    {
        foreach (var player in mListCharacter)
        {
            if (player.Handle == index) return player.Controller;
        }
        SystemLog.OutputLogError("キャラクターが見つかりませんでした.GetControllerForHandle" + index);
        return null;
    }

    /// <returns>The handle, or -1.</returns>
    public int GetIndexByCharacterId(int character_id)
    {
        foreach (var player in mListCharacter)
        {
            if (player.Id == character_id) return player.Handle;
        }
        return -1;
    }

    /// <summary>Whether anybody still has something to do.</summary>
    public bool IsCharacterActioning()
    {
        foreach (var player in mListCharacter)
        {
            if (player.Controller.GetActionCount() > 0) return true;
        }
        return false;
    }

    /// <summary>Makes everybody as large as characters are on another background.</summary>
    public void SetCharacterScaleByChangeBg(int bg_id)
    {
        foreach (var player in mListCharacter)
            player.Controller.Object.LocalScale = bg_id < 0 ? Vector3.One : player.Scale * ScaleOn(bg_id);
    }

    private static float ScaleOn(int map_id) =>
        CMapCategoryData.GetData(CMapData.GetData(map_id).mCategory).mCharacterScale / 100f;

    private EventCharacterController? CreateCharacter(int character_id)
    {
        if (ResourceLoader.ResourceLoaderCharacter.InstantiateCharacterModel(character_id) is not { } character) return null;
        character.SetParent(Object);
        if (character.Find("Reference/Shadow_loc") is { } feet && ResourceLoader.GetDataAsSceneObject(ShadowPath) is { } template)
        {
            var shadow = Scene.Instantiate(template, feet);
            shadow.Name = "Shadow";
            shadow.LocalScale = new(CCharacterData.GetData(character_id).mCharacterDiameter);
        }
        var controller = character.Add<EventCharacterController>();
        controller.Initialize(character_id, this);
        controller.SetActionCharacter();
        controller.SetActive(false);
        return controller;
    }

    private void Delete(Predicate<Player> isMeant) => mListCharacter.RemoveAll(player =>
    {
        if (!isMeant(player)) return false;
        player.Controller.Object.Destroy();
        return true;
    });

    /// <param name="Scale">The size that the character came with, before that of a background.</param>
    private readonly record struct Player(int Id, int Handle, EventCharacterController Controller, Vector3 Scale);
}
