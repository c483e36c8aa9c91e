using Slipline.Content.Cameras;
using Slipline.Content.Cars;
using Slipline.Game.Garage;

namespace Slipline.Studio;

/// <summary>Each car and each vehicle of the traffic alone, and the view from each driver's seat.</summary>
internal static class CarPhotos
{
    public static IEnumerable<StudioSubject> Subjects =>
        [
            .. CarList.All.Select(static car => StudioSubject.Of(car.Key, () => CarList.Build(car))),
            .. TrafficList.All.Select(static car => StudioSubject.Of(car.Key, () => TrafficList.Look(car))),
            .. CarList.All.Select(FromTheSeat),
        ];

    private static StudioSubject FromTheSeat(PlayerCar car)
    {
        var pivot = CarList.Build(car).Require<CarModel>().FirstPersonCameraPivot.Transform;
        return new(
            "seat/" + car.Key[(car.Key.LastIndexOf('/') + 1)..],
            host => StudioRoad.Park(host, DriverPhotos.WithDriver(car)),
            StudioRoad.See(pivot.Position, Angles.FromEuler(RaceCameras.SeatPitch, 0, 0), RaceCameras.SeatFieldOfView)
        );
    }
}
