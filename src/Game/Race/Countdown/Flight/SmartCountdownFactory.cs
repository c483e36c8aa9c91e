/*
 * Picks the opening of a race from the camera mode at the moment of the call: the two FPV modes
 * get a countdown that is ready at once, wrapped in a completed task, and the others await the
 * flight.
 */
using Slipline.Game.Presentation;

namespace Slipline.Game.Race;

public sealed class SmartCountdownFactory(IGameCameraService cameras, ICountdownFactory countdown, IFlyCameraCountdownFactory flights)
    : ISmartCountdownFactory
{
    private bool IsFpvCamera => cameras.GetCameraMode() is GameCameraMode.FPV or GameCameraMode.FPV_Rig;

    public Task<MetaEntity> CreateCountdownAsync() =>
        IsFpvCamera ? Task.FromResult(countdown.CreateCountdown()) : flights.CreateCountdownAsync();
}
