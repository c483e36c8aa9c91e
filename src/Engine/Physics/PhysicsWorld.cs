namespace Slipline.Engine.Physics;

/// <summary>The rigid bodies of a game.</summary>
public sealed class PhysicsWorld
{
    internal void Step(float seconds) { }
}
