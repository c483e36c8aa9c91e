using Slipline.Content.Cameras;
using Slipline.Content.Cars;
using Slipline.Engine.Drawing;

namespace Slipline.Studio;

/// <summary>The first and the last picture of each camera flight before a race.</summary>
internal static class FlightPhotos
{
    public static IEnumerable<StudioSubject> Subjects =>
        CountdownFlights.All.Select(static flight => new StudioSubject(
            "flights/" + flight.Name,
            static host => StudioRoad.Park(host, CarList.Build(CarList.All[0])),
            See(flight, 0),
            See(flight, 1)
        ));

    private static Viewpoint See(CountdownFlights.Flight flight, float way)
    {
        var eye = flight.At(way);
        return StudioRoad.See(eye, Angles.LookRotation(CountdownFlights.Middle - eye), flight.FieldOfView);
    }
}
