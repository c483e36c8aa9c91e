using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>The instruments that show one car.</summary>
public interface ICarDashboardUIController
{
    void SetCarController(ICarController carController);
}
