namespace Slipline.Game.Race;

/// <summary>Finds which bodies touch the ground.</summary>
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
