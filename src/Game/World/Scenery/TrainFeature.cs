/*
 * Ties the trains to the game's systems: the feature adds one system that updates them and one
 * that tears them down, and both only forward to the static TrainsControllersMediator.
 */
using Slipline.Engine.Entities;

namespace Slipline.Game.World;

/// <summary>Moves the trains beside the road.</summary>
public sealed class TrainFeature : Feature
{
    public TrainFeature(ISystemFactory systems)
        : base(systems)
    {
        Add<UpdateTrainsSystem>();
        Add<TearDownTrainsSystem>();
    }
}

public sealed class UpdateTrainsSystem : IExecuteSystem
{
    public void Execute() => TrainsControllersMediator.Execute();
}

public sealed class TearDownTrainsSystem : ITearDownSystem
{
    public void TearDown() => TrainsControllersMediator.TearDown();
}
