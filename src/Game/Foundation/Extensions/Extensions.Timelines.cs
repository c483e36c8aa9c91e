using Slipline.Engine.Cameras;
using Slipline.Engine.Motion;
using Slipline.Engine.Physics;

namespace Slipline.Game.Foundation;

// Awaiting a timeline ends when it stops playing for any reason, including the destruction of its object.
public static partial class Extensions
{
    public static Task PlayAsync(this Timeline director) => director.PlayAsync(1);

    public static Task PlayAsync(this Timeline director, CancellationToken cancellationToken) => director.PlayAsync(1, cancellationToken);

    public static async Task PlayAsync(this Timeline director, float speed, CancellationToken cancellationToken = default)
    {
        if (cancellationToken.IsCancellationRequested)
            return;
        director.Restart(speed);
        await FrameTasks.Current.Until(() => !director.IsPlaying, cancellationToken);
        if (cancellationToken.IsCancellationRequested)
            director.Stop();
    }

    /// <summary>Plays from the start, unless it is playing already. Without a task to await it allocates nothing.</summary>
    public static void PlayUnlessPlaying(this Timeline director)
    {
        if (director.IsPlaying)
            return;

        director.ToFirstFrame();
        director.Play();
    }

    public static void ToFirstFrame(this Timeline director)
    {
        director.Time = 0;
        director.Evaluate();
        director.Stop();
    }

    public static void ToLastFrame(this Timeline director) => director.ShowEnd();

    /// <summary>True if less than one frame is left.</summary>
    public static bool IsLastFrame(this Timeline director, float deltaTime) =>
        director.Time > director.Length || IsAbout(director.Time, director.Length) || director.Length - director.Time < deltaTime;

    /// <summary>Sets the camera of the first shot with this name.</summary>
    public static void BindRigCamera(this Timeline? director, VirtualCamera? camera, string? displayName)
    {
        if (director == null || camera == null || string.IsNullOrEmpty(displayName))
            return;
        foreach (var track in director.Tracks)
        {
            if (track is not CameraShots shots)
                continue;
            foreach (var shot in shots.Shots)
            {
                if (shot.Name != displayName)
                    continue;
                shot.Camera = camera;
                return;
            }
        }
    }

    /// <summary>Connects the camera tracks of a timeline to the director that renders the game.</summary>
    public static void BindRigBlender(this Timeline? director, CameraDirector? blender)
    {
        if (director == null || blender == null)
            return;
        foreach (var track in director.Tracks)
            if (track is CameraShots shots)
                shots.Director = blender;
    }

    /// <summary>The colliders that overlap a capsule. The object's scale changes the capsule's length, but not its radius.</summary>
    public static Collider[] OverlapCapsule(this CapsuleCollider capsule, int layerMask = PhysicsWorld.AllLayers)
    {
        var axis = capsule.Direction switch
        {
            Axis.X => Vector3.UnitX,
            Axis.Y => Vector3.UnitY,
            _ => Vector3.UnitZ,
        };
        var reach = axis * (capsule.Height / 2 - capsule.Radius);
        var found = new List<Collider>();
        capsule.Host.Physics.OverlapCapsule(
            capsule.Transform.TransformPoint(capsule.Center - reach),
            capsule.Transform.TransformPoint(capsule.Center + reach),
            capsule.Radius,
            found,
            layerMask
        );
        return [.. found];
    }
}
