using static Quorel.DefineResource;

namespace Quorel;

public static partial class DefineResource
{
    /// <summary>
    /// How long a resource stays. TEMP ones belong to the scene that asked for them: they live on through one change of scene,
    /// in case that the next one asks for them again, and go with the second.
    /// </summary>
    public enum RESOURCE_CATEGORY
    {
        NONE,
        COMMON,
        TEMP,

        /// <summary>A TEMP resource after one change of scene.</summary>
        TEMP_OLD,

        /// <summary>Released when the running scene ends.</summary>
        TEMP_RELEASE,

        EVENT,
        UI,
        EFFECT,
        MAX,
    }
}

/// <summary>The rules by which categories change.</summary>
public static class ResourceCategory
{
    /// <summary>The category after a scene has ended.</summary>
    public static RESOURCE_CATEGORY Aged(this RESOURCE_CATEGORY category) => category switch
    {
        RESOURCE_CATEGORY.TEMP => RESOURCE_CATEGORY.TEMP_OLD,
        RESOURCE_CATEGORY.TEMP_OLD => RESOURCE_CATEGORY.TEMP_RELEASE,
        _ => category,
    };

    /// <summary>The category after a further request: only what was on its way out takes the new one.</summary>
    public static RESOURCE_CATEGORY Renewed(this RESOURCE_CATEGORY category, RESOURCE_CATEGORY requested) =>
        category is RESOURCE_CATEGORY.TEMP_OLD or RESOURCE_CATEGORY.TEMP_RELEASE ? requested : category;
}
