namespace Slipline.Game.Ecs;

public interface IPhysicsCallbacksService
{
    /// <summary>While it is false, contacts are dropped.</summary>
    bool IsCallbacksEnabled { get; set; }
}

public sealed class PhysicsCallbacksService : IPhysicsCallbacksService
{
    public bool IsCallbacksEnabled { get; set; } = true;
}
