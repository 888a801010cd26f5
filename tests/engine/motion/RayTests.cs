/*
 * Checks ray casts against colliders: the distance at which a ray enters each shape, which of
 * several objects it meets as the scene changes, and how a mesh posed by its nodes is met. The
 * tests on single shapes cast through Meet, which turns a miss into null and rounds the distance
 * so that the tables can hold short numbers. Tent supplies the mesh for both the table and the
 * posed figure.
 */
namespace Quorel.Tests.Engine;

public sealed class RayTests : SceneTest
{
    /// <summary>
    /// The side ray runs at y = 0.9, so round shapes are met on a chord: for the sphere √(1.5² -
    /// 0.9²) = 1.2, hence 10 - 1.2 = 8.8. The tall capsule's lower cap has its centre at y = 1,
    /// which gives √(1 - 0.01) ≈ 0.995 and 9.005. A negative size counts like a positive one, and a
    /// box of no height can still be met from above.
    /// </summary>
    public static TheoryData<Collider, float?, float?> Shapes => new()
    {
        // Met from x = -10 at the height of 0.9, and from above.
        { new BoxCollider { Size = new(2, 2, -2) }, 9, 9 },
        { new BoxCollider { Size = new(2, 0, 2), Centre = new(0, 0.4f, 0) }, null, 9.6f },
        { new SphereCollider { Radius = 1.5f }, 8.8f, 8.5f },
        { new CapsuleCollider { Radius = 0.5f, Height = 2 }, 9.7f, 9 },
        { new CapsuleCollider { Radius = 1, Height = 4, Centre = new(0, 2, 0) }, 9 + 0.005f, 6 },
        { new MeshCollider { Mesh = Tent() }, 9.9f, 9 },
    };

    [Theory]
    [MemberData(nameof(Shapes))]
    public void ShapesAreMetWhereTheyBegin(Collider shape, float? fromSide, float? fromAbove)
    {
        SceneObject.Create("it").Add(shape);
        Assert.Equal(fromSide, Meet(new(-10, 0.9f, 0), Vector3.UnitX));
        Assert.Equal(fromAbove, Meet(new(0, 10, 0), -Vector3.UnitY));
        Assert.Null(Meet(new(0, 10, 0), Vector3.UnitY));
        // This ray starts inside each shape that has an inside, and none may report a hit on the
        // way out. For the tent this means that triangles are not met from behind.
        Assert.Null(Meet(new(0, 0.5f, 0), new(0.1f, 1, 0)));
    }

    [Fact]
    public void TheNearestIsMetWhereverThingsStandNow()
    {
        var parent = SceneObject.Create("parent");
        var near = SceneObject.Create("near", parent);
        near.Add<BoxCollider>();
        near.Position = new(0, 0, 5);
        var far = SceneObject.Create("far");
        far.Add<SphereCollider>();
        far.Position = new(0, 0, 8);
        Assert.Equal("near", Name());
        // The direction has a length of 3, yet the distance must come back in world units, not in
        // multiples of the direction.
        Assert.True(Rays.Cast(Vector3.Zero, new(0, 0, 3), out var hit));
        Assert.Equal((new Vector3(0, 0, 4.5f), 4.5f), (hit.Point, hit.Distance));

        parent.IsActive = false;
        Assert.Equal("far", Name());
        parent.IsActive = true;
        Assert.Equal("near", Name());
        parent.LocalPosition = new(3, 0, 0);
        Assert.Equal("far", Name());
        // At x = 3 the box spans 2.5 to 3.5 and the ray at x = 0 misses it. Ten times as wide it
        // spans -2 to 8 and is met again.
        parent.LocalScale = new(10, 1, 1);
        Assert.Equal("near", Name());
        near.Layer = Layers.IgnoreRays;
        Assert.Equal("far", Name());
        Assert.True(Rays.Cast(Vector3.Zero, Vector3.UnitZ, out hit, layerMask: 1 << Layers.IgnoreRays));
        Assert.Equal("near", hit.Object.Name);
        far.Get<Collider>()!.Enabled = false;
        Assert.Null(Name());
        far.Get<Collider>()!.Enabled = true;
        far.Destroy();
        Assert.Null(Name());

        static string? Name() => Rays.Cast(Vector3.Zero, Vector3.UnitZ, out var hit) ? hit.Object.Name : null;
    }

    [Fact]
    public void AFigureIsMetInItsPose()
    {
        var figure = SceneObject.Create("figure");
        var arm = SceneObject.Create("arm", figure);
        var renderer = figure.Add<MeshRenderer>();
        var tent = Tent();
        // Binds each vertex to entry 1 of the renderer's Nodes, the arm, so that the arm alone
        // carries the mesh.
        for (int i = 0; i < tent.Vertices.Length; i++) tent.Vertices[i].Node = 1;
        renderer.Mesh = new Mesh("figure", tent.Vertices, tent.Indices);
        renderer.Nodes = [figure, arm];
        // No mesh is set here, so the collider has to take it from the renderer, along with the
        // pose.
        figure.Add<MeshCollider>();
        arm.LocalPosition = new(0, 3, 0);
        // The arm lifts the tip from 1 to 4, and 10 - 4 = 6.
        Assert.Equal(6, Meet(new(0, 10, 0), -Vector3.UnitY));
        arm.IsActive = false;
        Assert.Null(Meet(new(0, 10, 0), -Vector3.UnitY));
    }

    private static float? Meet(Vector3 origin, Vector3 direction) =>
        Rays.Cast(origin, direction, out var hit, maxDistance: 100) ? MathF.Round(hit.Distance, 3) : null;

    /// <summary>Four sides that meet at (0, 1, 0) over a square of 2, without a floor.</summary>
    private static Mesh Tent()
    {
        Vector3[] corners = [new(0, 1, 0), new(-1, 0, -1), new(-1, 0, 1), new(1, 0, 1), new(1, 0, -1)];
        // The order of corners decides which side can be met: the first triangle's normal, by the
        // right-hand rule, is (-2, 2, 0), pointing outward.
        return new("tent", Array.ConvertAll(corners, c => new MeshVertex { Position = c }), [0, 1, 2, 0, 2, 3, 0, 3, 4, 0, 4, 1]);
    }
}
