using Slipline.Engine.Assets;
using Slipline.Engine.Cameras;
using Slipline.Engine.Motion;
using Slipline.Game.Ecs;
using Slipline.Game.Race;

namespace Slipline.Content.Cameras;

/// <summary>
/// The camera flights that open a race. Each circles the car, which keeps it in the picture, and ends behind it.
/// </summary>
public static class CountdownFlights
{
    private const string RaceCamera = "race";

    // Seconds until the race camera takes over. Short, since every race begins with a flight.
    private const float Look = 1.5f;

    // Seconds from then until the flight is over.
    private const float Arrive = 1.1f;

    // Seconds in which the view blends to the race camera while the flight still moves.
    private const float Overlap = 0.8f;

    // The orbit is narrower than it is long, to stay clear of walls and oncoming traffic.
    private const float SideShare = 0.76f;

    internal static readonly Vector3 Middle = new(0, 0.65f, 0);

    internal static readonly Flight[] All =
    [
        new("nose", new(24, 6.4f, 0.6f), new(180, 6.6f, 2), 46),
        new("flank", new(-50, 5.4f, 0.3f), new(-180, 6.4f, 1.3f), 52),
        new("above", new(-28, 7, 4.8f), new(-180, 6.6f, 2.4f), 44),
    ];

    public static void Register(AssetRegistry assets) =>
        assets.Register(
            FlyCameraCountdownFactory.TemplatesAddress,
            static () => new FlyCameraCountdownTemplatesConfig([.. All.Select(Build)])
        );

    private static Template<MetaEntityView> Build(Flight flight) =>
        new(
            "Flight " + flight.Name,
            () =>
            {
                var root = new SceneObject("Flight " + flight.Name);
                var eye = new SceneObject("Camera", root) { Transform = { LocalPosition = flight.At(0) } };
                // It must not stay in front of the race's own camera once the flight is over.
                var camera = eye.Add(
                    new VirtualCamera
                    {
                        Priority = -100,
                        Lens = new Lens { FieldOfView = flight.FieldOfView, Near = 0.1f },
                        LookAt = root.Transform,
                    }
                );
                eye.Add(new HardLookAt { LookAtOffset = Middle });

                var timeline = root.Add(new Timeline { GameTime = true });
                timeline.Track<float>(way => eye.Transform.LocalPosition = flight.At(way)).Key(0, 0).Key(Look + Overlap, 1, Ease.SineInOut);
                timeline.Add(new CameraShots()).Shot("look", 0, Look + Overlap, camera).Shot(RaceCamera, Look, Arrive);

                root.Add(new FlyCameraCountdownAnimationBehaviour { PlayableDirector = timeline, GameCameraClipName = RaceCamera });
                root.Add<FlyCameraCountdownBehaviourRegistrar>();
                root.Add<MetaEntityView>();
                return root;
            }
        );

    /// <param name="Degrees">The angle around the car, clockwise from its nose.</param>
    /// <param name="Distance">From the car, in metres, like the height.</param>
    internal sealed record OrbitPoint(float Degrees, float Distance, float Height);

    internal sealed record Flight(string Name, OrbitPoint From, OrbitPoint To, float FieldOfView)
    {
        /// <summary>The camera's place in the car's axes, for a share of the flight from 0 to 1.</summary>
        public Vector3 At(float way)
        {
            var (sin, cos) = MathF.SinCos(float.Lerp(From.Degrees, To.Degrees, way) * Angles.ToRadians);
            var distance = float.Lerp(From.Distance, To.Distance, way);
            return new Vector3(sin * distance * SideShare, float.Lerp(From.Height, To.Height, way), cos * distance);
        }
    }
}
