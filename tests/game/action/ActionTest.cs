/*
 * Gives tests of actions a world to play in and the steps to run it. The small world is built
 * once, kept in memory and mounted anew for each test; a derived class may pass a folder of built
 * content instead. The constructor mounts the content, fills the tables from it and then sets up
 * the services, and Dispose empties tables and assets again. Tests usually load what they need,
 * call AwaitLoading and then move time on with Play, which steps the services before the scene.
 */
using Quorel.Content;
using Quorel.Tests.Engine;

namespace Quorel.Tests.Game;

/// <summary>A small world of actions: two clips, an effect that ends and one that doesn't, and whoever plays them.</summary>
[WithoutContent]
public abstract class ActionTest : SceneTest
{
    /// <summary>
    /// Lazy runs Build for the first test that asks and hands the same source to the later ones. It
    /// also keeps an exception, so a failure in Build meets all tests that use the small world.
    /// </summary>
    private static readonly Lazy<MemorySource> world = new(Build);

    /// <param name="content">A folder of built content in place of the small world.</param>
    protected ActionTest(string? content = null)
    {
        Assets.Reset();
        if (content is null) Assets.Mount(world.Value);
        else Assets.Mount(content);
        // The tables are read through Assets, so the content must be mounted by now.
        foreach (var table in TableFile.Data) table.Store.Setup(Assets.Load<TextAsset>(table.Path));
        ResourceLoader.Initialize();
        SoundResourceManager.Initialize();
        SoundManager.Initialize();
        EffectResourceManager.Initialize();
        EffectManager.Initialize();
        ActionManager.Init();
    }

    public override void Dispose()
    {
        // Tables and assets are static and outlive the test object; without this their content
        // would reach into the next test.
        foreach (var table in TableFile.Data) table.Store.Clear();
        Assets.Reset();
        base.Dispose();
    }

    /// <summary>Frames in which the services are stepped, too.</summary>
    protected static void Play(int frames = 1)
    {
        for (int i = 0; i < frames; i++)
        {
            // The services go first, so the scene's frame already sees what they have loaded,
            // started or released.
            ResourceLoader.Update();
            SoundManager.Update();
            EffectResourceManager.Update();
            EffectManager.Update();
            ActionManager.Update();
            Frames();
        }
    }

    protected static void AwaitLoading()
    {
        // Nothing is stepped when all is loaded already. The limit of 600 rounds, 20 seconds of
        // game time, turns a resource that never arrives into a failed assertion instead of an
        // endless loop.
        for (int i = 0; i < 600 && !(ResourceLoader.IsEndAll() && EffectResourceManager.isLoadEnd()); i++) Play();
        Assert.True(ResourceLoader.IsEndAll());
    }

    /// <summary>A figure with a node for effects that knows some actions.</summary>
    protected static ActionController Actor(params string[] actions)
    {
        // Loading comes first because AddActionData is handed what GetData returns. Waiting may
        // step the whole scene, so figures made earlier can move on meanwhile.
        foreach (string action in actions) ActionManager.Load(action);
        AwaitLoading();
        var figure = SceneObject.Create("Figure");
        // The tracks of walk and strike name this node as their path, so the clips turn it and not
        // the figure itself.
        SceneObject.Create("Middle", figure).LocalPosition = Vector3.UnitY;
        figure.Add<ClipPlayer>();
        var controller = figure.Add<ActionController>();
        controller.Init();
        foreach (string action in actions) controller.AddActionData(ActionManager.GetData(action), action);
        return controller;
    }

    /// <summary>
    /// Writes sources to a temporary folder, has ContentBuilder build them as real content is
    /// built, and copies the result into a MemorySource. After that the folder can go, as nothing
    /// is read from disk any more.
    /// </summary>
    private static MemorySource Build()
    {
        string folder = Directory.CreateTempSubdirectory("quorel-actions-").FullName;
        void Write(string file, string text)
        {
            string place = Path.Combine(folder, "source", file);
            Directory.CreateDirectory(Path.GetDirectoryName(place)!);
            File.WriteAllText(place, text);
        }

        Write("tables/Character/CharacterMotionResourceData.csv",
            "mCHARACTER_MOTION_RESOURCE_ID,mResourcePath\n1,models/walk\n2,models/strike");
        // A table with a heading and no rows can be loaded and is simply empty.
        Write("tables/Monster/MonsterMotionResourceData.csv", "mMONSTER_MOTION_RESOURCE_ID,mResourcePath");
        Write("tables/Field/FieldTreeMotionResourceData.csv", "mFIELD_TREE_MOTION_RESOURCE_ID,mResourcePath");
        Write("tables/Effect/EffectResourceData.csv", "mEFFECT_RESOURCE_ID,mResourcePath\n1,Effect/spark\n2,Effect/glow\n3,Effect/blade");
        // The hit in strike asks for its tint by this name.
        Write("tables/Effect/EffectColorData.csv", "mEFFECT_COLOR_ID,mName,mRed,mGreen,mBlue\n1,gold,255,204,0");
        Write("tables/Sound/SoundSeResourceData.csv", "mSOUND_SE_RESOURCE_ID,mResourcePath\n1,sounds/pop");
        Write("sounds/pop.sfx", "strike wood\n  notes C5\n  ring 60ms");
        Write("models/walk.clip.xml",
            "<clip length='1' wrap='loop'><track path='Middle' property='rotation' keys='0: 0 0 0; 1: 0 90 0'/></clip>");
        Write("models/strike.clip.xml",
            "<clip length='0.5'><track path='Middle' property='rotation' keys='0: 0 0 0; 0.5: 90 0 0'/></clip>");
        // The place {0} takes the attributes of the main particle system. The system After sends
        // out one particle that lives 0.5 seconds, so an effect whose main part has ended still
        // lasts until about frame 15.
        const string effect = "<object name='Effect'><EffectScriptScaling_StartSize/><object name='Main_color'><ParticleSystem {0}/>"
            + "<object name='After'><ParticleSystem loops='false' duration='0.1' bursts='0 1' life='0.5'/></object></object></object>";
        Write("templates/Effect/spark.xml", string.Format(effect, "loops='false' duration='0.1' bursts='0 3' life='0.2' startSize='0.5'"));
        // Without loops='false' the glow goes on until it is stopped; tests use it as the effect
        // that doesn't end.
        Write("templates/Effect/glow.xml", string.Format(effect, "rate='30' life='0.2'"));
        Write("actions/walk.json", """{ "loops": true, "clips": [{ "play": "walk" }], "effects": [{ "show": "glow", "follows": true }] }""");
        // The braces in the name take the values listed under "for", so one source yields several
        // actions. The action lasts 0.8 seconds and its clip 0.5, which leaves 0.3 seconds without
        // a clip.
        Write("actions/strike-{how}.json", """
            {
              "for": { "how": ["", "hard"] }, "clips": [{ "play": "strike" }], "length": 0.8,
              "effects": [{ "at": 0.1, "show": "glow", "until": 0.3 }], "sounds": [{ "at": 0.1, "play": "pop" }],
              "hits": [{ "at": [0.2, 0.4], "show": "spark", "play": "pop", "tint": "gold" }]
            }
            """);
        // An empty path means the animated object itself, and a single key holds its value for the
        // whole clip.
        Write("models/swoop.clip.xml", "<clip length='0.5'><track path='' property='position' keys='0: 0 2 5'/>"
            + "<track path='' property='rotation' keys='0: 0 180 0'/><track path='' property='scale' keys='0: 1 1 50'/></clip>");
        Write("actions/flight.json", """{ "length": 1, "flight": "swoop", "camera": [{ "at": 0.3, "turn": [2, 2, 0], "until": 0.8 }] }""");
        Write("actions/grand.json", """
            {
              "length": 1, "camera": [{ "view": 20, "toSelf": true, "slide": [0, 1, 0], "seconds": [0.1, 0.5, 0.1] }],
              "effects": [{ "show": "spark", "oneOf": 1 }, { "show": "glow", "oneOf": 1, "layer": "Water" }],
              "hits": [{ "at": 0.2, "show": "spark", "also": { "show": "spark", "shift": [0, 3, 0] } }],
              "statuses": [{ "at": 0.2, "id": 7 }], "uniques": [{ "at": 0.2, "target": 2 }]
            }
            """);
        Write("templates/Effect/blade.xml",
            "<object name='Effect'><object name='Main'><ParticleSystem loops='false' duration='0.1'/></object>"
            + "<object name='Blade'><MeshRenderer/></object></object>");
        Write("actions/blade.json", """{ "length": 0.2, "effects": [{ "show": "blade" }] }""");
        // A frame lasts about 0.033 seconds, so 0.48 falls between frame 14 at 0.467 and frame 15
        // at 0.5: the hit comes due in the same frame as the end.
        Write("actions/late.json", """{ "length": 0.5, "hits": [{ "at": 0.48 }] }""");
        ContentBuilder.Build(Path.Combine(folder, "source"), Path.Combine(folder, "built"));
        var built = new ContentFolder(Path.Combine(folder, "built"));
        var source = new MemorySource();
        // Everything must be read before the folder is deleted below.
        foreach (var asset in built.Assets) source.Add(asset.Kind, asset.Path, built.Read(asset.Kind, asset.Path));
        Directory.Delete(folder, recursive: true);
        return source;
    }
}
