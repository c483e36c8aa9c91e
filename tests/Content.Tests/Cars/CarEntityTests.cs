/*
 * Takes one shipped car through its whole life as an entity: spawned above the road, settled,
 * driven, teleported and torn down with the race. It is one long test because each stage starts
 * from the state that the last one left.
 */
using Slipline.Content.Cars;
using Slipline.Engine.Physics;
using Slipline.Game.Driving;
using Slipline.Game.Ecs;
using Slipline.Game.Modes.FreeRide;
using Slipline.Tuning;

namespace Slipline.Content.Tests.Cars;

public class CarEntityTests
{
    /// <summary>
    /// The chassis is mounted on the finished body, and both steps must use the same entry of the
    /// list.
    /// </summary>
    private static readonly Template<EntityView> Car = new(
        "car",
        static () =>
        {
            var car = CarList.Build(CarList.All[0]);
            Chassis.Mount(car, CarList.All[0]);
            return car;
        }
    );

    [Fact]
    public void A_car_races_as_an_entity_and_leaves_nothing()
    {
        var race = new TestRace(CarServices.Bind);
        CarAssets.Register(race.Host.Assets);
        TestTrack.AddPlain(race.Host, Quaternion.Identity);
        var loop = race.Start<FreeRideUpdate_Feature, FreeRideFixedUpdate_Feature>();
        var car = CreateEntity
            .Empty()
            .AddId(2)
            .ReadPositionFromTransform()
            .ReadForwardFromTransform()
            .ScheduleSpawnViewSnappedToGround(Car, new Vector3(2, 30, 40), Quaternion.Identity);
        car.isPlayer = true;
        // The view is only scheduled until this frame runs, so the controller is first used after
        // it.
        race.Host.Frame(0.02f);
        car.CarController.InitializeDriftModule(isDriftModeTurnedOn: false);
        car.CarController.DisableAutomaticUpdate();
        race.Host.RunFrames(50);
        Assert.Equal(0, car.WorldPosition.Y, 0.2f);
        Assert.True(car.isGrounded);
        // Inactive children are included, so a collider that is switched on later can't be in the
        // wrong layer.
        Assert.All(
            car.Transform.SceneObject.GetAllInChildren<Collider>(includeInactive: true),
            static collider => Assert.Equal(collider.IsTrigger ? Layers.OnlyWithBackgroundCar : Layers.Player, collider.Layer)
        );
        Assert.StartsWith("PlayerCar Id:2(Forward, ForwardPreviousFrame, Id, PreviousWorldPosition, ", car.ToString());
        Assert.EndsWith(")(*2)", car.ToString());

        // The input is an entity of its own. Full throttle without steering must carry the car
        // straight ahead, past z = 50.
        CreateEntity.EmptyInput().AddSteerInput(0).AddThrottleInput(1).AddBrakeInput(0).AddHandbrakeInput(0);
        race.Host.RunFrames(150);
        Assert.True(car.WorldPosition.Z > 50 && car.WorldPosition.Z > car.PreviousWorldPosition.Z);

        // Distance is counted only from here on, after the run, so one frame of driving has to
        // make it positive.
        car.isTrackTravelDistanceFromPositionChange = true;
        race.Host.Frame(0.02f);
        var driven = car.TravelDistance;
        Assert.True(driven > 0);
        // The jump goes back by more than 40, yet the travelled distance may change by no more
        // than 0.5: a teleport is not driving.
        car.CreateTeleportationRequest(new Vector3(2, car.WorldPosition.Y, 10), Quaternion.Identity);
        race.Host.RunFrames(2);
        Assert.Equal(10, car.WorldPosition.Z, 0.5f);
        Assert.Equal(driven, car.TravelDistance, 0.5f);

        // Only the cars' own systems: the test's stubs allocate.
        var turn = race.Container.Resolve<ISystemFactory>().Create<RunCarControllerUpdate_Feature>();
        Assert.Equal(0, Allocations.Of(turn.Execute));

        // Kept aside because the entity is no longer alive after the teardown, and the view still
        // has to be checked.
        var view = car.View;
        loop.TearDownAndDeactivate();
        // One more frame lets the destroyed view disappear before the check.
        race.Host.Frame(0.02f);
        Assert.True(view.IsGone() && !car.IsAlive && race.Contexts.game.Entities.Count == 0);
    }
}
