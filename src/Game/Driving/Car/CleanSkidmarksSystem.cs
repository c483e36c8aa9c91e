using Slipline.Engine;
using Slipline.Engine.Entities;
using Slipline.Game.Vehicle;

namespace Slipline.Game.Driving;

/// <summary>Removes all skid marks when the race ends, or they would hang in the air of the garage and the next map.</summary>
public sealed class CleanSkidmarksSystem(GameHost host) : ITearDownSystem
{
    public void TearDown() => Torvik_SkidmarksManager.Instance(host).Clean();
}
