/*
 * Plays the camera flight of a countdown in a test race and checks where the view begins and ends
 * and how long it takes. The container gets the real countdown factories, while a proxy stands in
 * for the camera service and hands out the race camera. The flights must be registered and the
 * camera set before the countdown is created.
 */
using System.Reflection;
using Slipline.Content.Cameras;
using Slipline.Content.Screens;
using Slipline.Engine.Cameras;
using Slipline.Game.Ecs;
using Slipline.Game.Foundation;
using Slipline.Game.Modes.FreeRide;
using Slipline.Game.Presentation;
using Slipline.Game.Race;

namespace Slipline.Content.Tests;

public class CountdownFlightTests
{
    /// <summary>
    /// DispatchProxy derives a type from this class at run time, so it must not be sealed. Calls
    /// that return a VirtualCamera get Seen; the rest go to NullService.
    /// </summary>
    public class RaceCamera : NullService
    {
        /// <summary>
        /// Static, because the proxy is created while the race is being bound, before the camera
        /// exists.
        /// </summary>
        public static VirtualCamera? Seen { get; set; }

        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.ReturnType == typeof(VirtualCamera) ? Seen : base.Invoke(method, arguments);
    }

    [Fact]
    public void A_flight_ends_at_the_race_camera_and_starts_the_race()
    {
        var race = new TestRace(static bind =>
        {
            bind.Instance(DispatchProxy.Create<IGameCameraService, RaceCamera>());
            bind.Single<KeyedAssetProvider>();
            bind.Single<CountdownCallbackFactory>();
            bind.Single<FlyCameraCountdownFactory>();
        });
        CountdownFlights.Register(race.Host.Assets);
        var eye = race.Host.Scenes.Active.Add(new SceneObject("eye"));
        eye.Add<ViewCamera>();
        eye.Add<ActiveCamera>();
        var behind = race.Host.Scenes.Active.Add(new SceneObject("race camera") { Transform = { LocalPosition = new Vector3(0, 3, -20) } });
        RaceCamera.Seen = behind.Add<VirtualCamera>();

        var loop = race.Start<FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>();
        race.Host.Run(race.Container.Resolve<IFlyCameraCountdownFactory>().CreateCountdownAsync());
        var countdowns = race.Contexts.meta.GetGroup(MetaMatcher.Countdown);
        race.Host.RunFrames(10);
        // The race camera is about 20.2 m from the origin, so this range shows that the flight has
        // not arrived yet.
        Assert.InRange(eye.Transform.Position.Length(), 2, 9);
        // Counts on from the ten frames already run. The flight ends when no countdown entity is
        // left, and 1.5 to 3.5 s means 75 to 175 frames.
        var frames = 10;
        for (; countdowns.HasEntities(); frames++)
        {
            Assert.True(frames < 200, "The flight never ends.");
            race.Host.Frame(0.02f);
        }
        Assert.InRange(frames * 0.02f, 1.5f, 3.5f);
        Assert.True(Vector3.Distance(behind.Transform.Position, eye.Transform.Position) < 0.5f);
        loop.TearDownAndDeactivate();
    }
}
