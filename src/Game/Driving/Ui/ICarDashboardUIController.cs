using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>The instruments of one car.</summary>
public interface ICarDashboardUIController
{
    void SetCarController(ICarController carController);
}
