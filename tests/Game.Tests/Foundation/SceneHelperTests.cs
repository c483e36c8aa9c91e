/*
 * Checks flat physics queries, the listener that follows a target, and helpers that measure or
 * remove child objects. The tests build small scenes in the active scene of a TestRace and call
 * the helpers directly, without running frames. Positions are picked so that a wrongly included
 * object would change the result.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Engine.Sound;

namespace Slipline.Game.Tests.Foundation;

public class SceneHelperTests
{
    private readonly TestRace _race = new();

    private Scene Scene => _race.Host.Scenes.Active;

    [Fact]
    public void Flat_queries_find_the_nearest_entity_and_skip_scenery()
    {
        var registry = new ColliderRegistry();
        var (far, near) = (CreateEntity.Empty(), CreateEntity.Empty());
        // The farther box is registered first, so the order of the hits has to come from distance
        // and not from registration.
        registry.Register(Box(9), far);
        registry.Register(Box(6), near);
        // This box has no entity. It lies in front of the others and would be the first hit if
        // scenery were not skipped.
        Box(3);
        var queries = new Physics2DService(_race.Host.Physics, registry);

        Assert.Equal([near, far], queries.RaycastAll(Vector2.Zero, Vector2.UnitX, PhysicsWorld.AllLayers));
        Assert.Null(queries.LineCast(Vector2.Zero, new(4, 0), PhysicsWorld.AllLayers));
        Assert.Same(far, queries.OverlapPoint(new(9, 0.2f), PhysicsWorld.AllLayers));
        // The circle reaches from 2.5 to 6.5 and touches the boxes at 3 and 6. The result is 2
        // although the buffer has one slot, so callers must not take it for the number of filled
        // entries.
        Assert.Equal(2, queries.CircleCastNonAlloc(new(4.5f, 0), 2, PhysicsWorld.AllLayers, new GameEntity[1]));

        Collider Box(float x) => Scene.Add(new SceneObject("box") { Transform = { Position = new(x, 0, 0) } }).Add(new BoxCollider());
    }

    [Fact]
    public void The_listener_follows_its_target_and_outlives_it()
    {
        var ears = new SceneObject("ears", Scene.Add(new SceneObject("eye")));
        ears.Add<AudioListener>();
        ears.Add<ActiveAudioListener>();
        var car = Scene.Add(new SceneObject("car") { Transform = { Position = Vector3.UnitX } });
        car.Add(new SnapActiveAudioListener { ListenerOffset = Vector3.UnitY });
        // The car at (1, 0, 0) plus the offset (0, 1, 0) gives (1, 1, 0), reached as soon as the
        // component is added.
        Assert.Equal(new Vector3(1, 1, 0), ears.Transform.Position);
        car.DestroyNow();
        // The listener must not be destroyed along with the car. It returns to its own place,
        // which is the origin.
        Assert.Equal((false, Vector3.Zero), (ears.IsGone(), ears.Transform.Position));
    }

    [Fact]
    public void Bounds_and_edits_see_only_active_objects()
    {
        var shape = new MeshBuilder();
        shape.Triangle(
            shape.Point(Vector3.Zero, Vector3.UnitY),
            shape.Point(Vector3.UnitX, Vector3.UnitY),
            shape.Point(Vector3.One, Vector3.UnitY)
        );
        var root = Scene.Add(new SceneObject("root"));
        SceneObject[] parts = [Part(0), Part(2), Part(9)];
        parts[2].SetActive(false);

        // The triangle fills a unit cube, so the active parts span 0 to 1 and 2 to 3, which makes
        // 3 in width. Counting the inactive part at 9 would give 10.
        Assert.Equal(new Vector3(3, 1, 1), root.Transform.CalculateMeshesBounds());
        SceneObject_SafeBuild.DestroyChildrenSceneObjectWithName(root.Transform, "part");
        Assert.Equal([true, true, false], parts.Select(static part => part.IsGone()));

        SceneObject Part(float x) =>
            new SceneObject("part", root) { Transform = { LocalPosition = new(x, 0, 0) } }
                .Add(new MeshRenderer { Mesh = shape.Build("part") })
                .SceneObject;
    }
}
