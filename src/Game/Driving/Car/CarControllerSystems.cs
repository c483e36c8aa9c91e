/*
 * Connects the car controllers to the entities. Two systems pass the frame update and the fixed
 * update on to each controller; the other two copy its state back, so that other systems can read
 * ground contact and drift slip from the entity without asking the controller.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.Driving;

// During a race only these systems update the cars with a full controller.

public sealed class RunCarControllerUpdateSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.CarController);

    public void Execute()
    {
        foreach (var car in _cars)
            car.CarController.OnUpdate();
    }
}

public sealed class RunCarControllerFixedUpdateSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.CarController);

    public void Execute()
    {
        foreach (var car in _cars)
            car.CarController.OnFixedUpdate(car);
    }
}

public sealed class UpateCarControllerGroundedSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.CarController);

    public void Execute()
    {
        // One wheel on the ground is enough; the flag clears only when all are in the air.
        foreach (var car in _cars)
            car.isGrounded = car.CarController.IsAnyWheelGrounded;
    }
}

public sealed class UpdateWheelsDriftSlipSystem(GameContext game) : IExecuteSystem
{
    private readonly Group<GameEntity> _cars = game.GetGroup(GameMatcher.CarController);

    public void Execute()
    {
        foreach (var car in _cars)
        {
            var slip = 0f;
            var wheels = car.CarController.Wheels;
            // Absolute values keep opposite slips from cancelling: 0.2 and -0.3 give 0.5. It is a
            // sum, not an average, so it grows with the number of slipping wheels.
            for (var i = 0; i < wheels.Count; i++)
                slip += MathF.Abs(wheels[i].DriftSlip);
            car.ReplaceDriftSlip(slip);
        }
    }
}
