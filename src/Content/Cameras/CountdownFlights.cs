using Slipline.Content.Cars;
using Slipline.Content.Studio;
using Slipline.Engine.Assets;
using Slipline.Engine.Cameras;
using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;
using Slipline.Game.Ecs;
using Slipline.Game.Race;

namespace Slipline.Content.Cameras;

/// <summary>How a race opens: a short look at the car, which ends behind it. Places are metres from the car, by its own axes.</summary>
public static class CountdownFlights
{
    private const string RaceCamera = "race";

    // Short enough to be liked the fiftieth time.
    private const float Look = 1.5f;
    private const float Arrive = 1.1f;

    // The picture comes over to the race camera while the first one still moves.
    private const float Overlap = 0.8f;

    private static readonly Vector3 Middle = new(0, 0.65f, 0);

    private static readonly Flight[] All =
    [
        new("nose", new(2.4f, 0.55f, 5.4f), new(4.6f, 1.1f, 0.6f), 46),
        new("flank", new(-2.3f, 0.4f, 3.1f), new(-3.4f, 0.75f, -3.6f), 52),
        new("above", new(-3.2f, 4.6f, 6.2f), new(-3.9f, 1.8f, -1.2f), 44),
    ];

    /// <summary>Where each flight begins and where it leaves off.</summary>
    public static IEnumerable<StudioSubject> Subjects =>
        All.Select(static flight => new StudioSubject(
            "flights/" + flight.Name,
            static host => StudioRoad.Park(host, CarList.Build(CarList.All[0])),
            flight.See(flight.From),
            flight.See(flight.To)
        ));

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
                var (name, from, to, fieldOfView) = flight;
                var root = new SceneObject("Flight " + name);
                var eye = new SceneObject("Camera", root) { Transform = { LocalPosition = from } };
                // It must not stay in front of the race's own camera once the flight is over.
                var camera = eye.Add(
                    new VirtualCamera
                    {
                        Priority = -100,
                        Lens = new Lens { FieldOfView = fieldOfView, Near = 0.1f },
                        LookAt = root.Transform,
                    }
                );
                eye.Add(new HardLookAt { LookAtOffset = Middle });

                var timeline = root.Add(new Timeline { GameTime = true });
                timeline.Track<Vector3>(place => eye.Transform.LocalPosition = place).Key(0, from).Key(Look + Overlap, to, Ease.SineInOut);
                timeline.Add(new CameraShots()).Shot("look", 0, Look + Overlap, camera).Shot(RaceCamera, Look, Arrive);

                root.Add(new FlyCameraCountdownAnimationBehaviour { PlayableDirector = timeline, GameCameraClipName = RaceCamera });
                root.Add<FlyCameraCountdownBehaviourRegistrar>();
                root.Add<MetaEntityView>();
                return root;
            }
        );

    private sealed record Flight(string Name, Vector3 From, Vector3 To, float FieldOfView)
    {
        public Viewpoint See(Vector3 place) => StudioRoad.See(place, Angles.LookRotation(Middle - place), FieldOfView);
    }
}
