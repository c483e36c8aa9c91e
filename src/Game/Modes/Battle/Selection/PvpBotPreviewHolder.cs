using Slipline.Engine.Cameras;
using Slipline.Engine.Physics;
using Slipline.Game.Race;
using Slipline.Game.World;

namespace Slipline.Game.Modes.Battle;

/// <summary>The place of one rival in the line-up: where the car stands, and the camera that looks at it.</summary>
public sealed class PvpBotPreviewHolder : Component
{
    private const int PrewarmFrames = 2;

    private IRaceMapSpawnPointService _spawnPoints = null!;

    public required Transform CarPivot { get; init; }
    public required VirtualCamera Camera { get; init; }
    public EntityView PvpBotViewPreview { get; private set; } = null!;

    public void SetDependencies(IRaceMapSpawnPointService spawnPoints) => _spawnPoints = spawnPoints;

    public void ActivateCamera() => Camera.SceneObject.SetActive(true);

    public void DeactivateCamera() => Camera.SceneObject.SetActive(false);

    public void SnapToSpline(float splineOffsetZ, DirectionAlongSpline direction)
    {
        var turn = direction == DirectionAlongSpline.ForwardAlongSpline ? Quaternion.Identity : Angles.FromEuler(0, 180, 0);
        var point = _spawnPoints.CalculateSpawnPoint(splineOffsetZ, Vector3.Zero);
        Transform.SetPositionAndRotation(point.position, point.rotation * turn);
        Host.Physics.SnapToGround(Transform);
    }

    /// <summary>Renders the car behind the curtain, so that the first switch to it causes no long frame.</summary>
    public async Task PrewarmAsync()
    {
        ActivateCamera();
        await Host.Tasks.Frames(PrewarmFrames);
        DeactivateCamera();
    }

    public void RetainPvpBotPreview(EntityView car)
    {
        PvpBotViewPreview = car;
        TryMakeRigidbodyKinematic(car.Transform);
    }

    /// <summary>No system brakes a preview, so a free body would roll away on a slope.</summary>
    private static void TryMakeRigidbodyKinematic(Transform car) => car.SceneObject.Get<RigidBody>()?.IsKinematic = true;
}
