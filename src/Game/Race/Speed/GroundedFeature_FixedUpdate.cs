namespace Slipline.Game.Race;

/// <summary>Who touches the ground.</summary>
public sealed class GroundedFeature_FixedUpdate : Feature
{
    public GroundedFeature_FixedUpdate(ISystemFactory systems)
        : base(systems)
    {
        Add<CheckRigidbodyGrounded>();
        Add<UpdateRigidbodyWasGroundedInTheEndOfFrameSystem>();
        Add<UpdateCarControllerWasGroundedInTheEndOfFrameSystem>();
    }
}
