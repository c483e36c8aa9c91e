/*
 * Sets up a game host with a large floor for physics tests, adds boxes to it and advances it step
 * by step. Failures reported by the host are thrown, so they end the test.
 */
using Slipline.Engine.Physics;

namespace Slipline.Engine.Tests.Physics;

/// <summary>A game with a flat floor at height 0, which runs in whole physics steps.</summary>
internal sealed class FlatWorld
{
    public FlatWorld(float slopeDegrees = 0)
    {
        Floor = new SceneObject("floor") { Layer = Layers.Ground };
        // Ten high and centred at -5, its top lies at height 0. A slope therefore turns about a
        // point on the surface.
        Floor.Add(new BoxCollider { Size = new Vector3(2000, 10, 2000), Center = new Vector3(0, -5, 0) });
        Floor.Transform.Rotation = Angles.FromEuler(slopeDegrees, 0, 0);
        Host.Scenes.Active.Add(Floor);
    }

    public GameHost Host { get; } = new() { Report = (where, e) => throw new InvalidOperationException(where, e) };
    public SceneObject Floor { get; }
    public PhysicsWorld Physics => Host.Physics;

    public RigidBody Box(Vector3 position, Vector3? size = null, int layer = Layers.Default, params Component[] others)
    {
        var item = new SceneObject("box") { Layer = layer };
        item.Transform.Position = position;
        item.Add(new BoxCollider { Size = size ?? Vector3.One });
        foreach (var other in others)
            item.Add(other);
        var body = item.Add<RigidBody>();
        Host.Scenes.Active.Add(item);
        return body;
    }

    public void Steps(int count, Action? each = null)
    {
        for (var i = 0; i < count; i++)
        {
            // A frame as long as one fixed step. The callback runs after it, so its changes act
            // from the next step on.
            Host.Frame(Host.Clock.FixedDeltaTime);
            each?.Invoke();
        }
    }
}
