/*
 * Script commands that request the loading of figures, sounds, effects and music before a scene
 * uses them. Each turns an ID into a resource path or a set of resources through the data tables
 * and hands that to the loader concerned. For a figure, the action index that its model has filled
 * decides which loader is used.
 */
using static Quorel.DefineResource;

namespace Quorel;

/// <content>Asking for what will be shown or heard; <see cref="_resource_wait_loading"/> waits for it.</content>
public sealed partial class C_Command
{
    /// <summary>A figure that is a monster or a tree comes with everything that its kind does on boards.</summary>
    internal void _resource_load_character(long characterID)
    {
        int model = CCharacterData.GetData((int)characterID).mModelResourceId;
        var resource = CCommonModelResourceData.GetData(model);
        // The first index that isn't negative decides: character, then monster, then tree. A model
        // with none of them loads nothing.
        if (resource.mCharacterActionIndex >= 0)
        {
            var loader = ResourceLoader.ResourceLoaderCharacter;
            ActionManager.Load(loader.GetCharacterActionPathByActionEnum((int)characterID, 0, 0), RESOURCE_CATEGORY.TEMP_OLD);
            // A model may have no path of its own; its actions are requested all the same.
            if (!string.IsNullOrEmpty(resource.mResourcePath)) ResourceLoader.Load(resource.mResourcePath);
        }
        else if (resource.mMonsterActionIndex >= 0)
        {
            foreach (var monster in CMonsterData.mMonsterDataStructDic.Values)
            {
                // Several monsters can share one model, so the search goes on after a match and
                // loads each of them.
                if (monster.mModelResourceId == model) ResourceLoader.ResourceLoaderMonster.LoadMonsterResources(monster.mMONSTER_ID);
            }
        }
        else if (resource.mFieldTreeActionIndex >= 0)
        {
            foreach (var tree in CFieldTreeData.mFieldTreeDataStructDic.Values)
            {
                if (tree.mModelResourceId == model) ResourceLoader.ResourceLoaderTree.LoadTreeResources(tree.mTREE_ID);
            }
        }
    }

    internal void _resource_load_sound(long soundID) => SoundResourceManager.Load(PathOfSound(soundID));

    internal void _resource_load_effect(long effectID) =>
        EffectResourceManager.Load(CEffectResourceData.GetData((int)effectID).mResourcePath, RESOURCE_CATEGORY.TEMP);

    internal void _bgm_load(long musicID) =>
        SoundResourceManager.Load(CSoundBgmResourceData.GetData((int)musicID).mResourcePath);

    /// <summary>
    /// Serves both loading and playing, so a sound is played by the very path under which it was
    /// loaded.
    /// </summary>
    private static string? PathOfSound(long soundID) => CSoundSeResourceData.GetData((int)soundID).mResourcePath;
}
