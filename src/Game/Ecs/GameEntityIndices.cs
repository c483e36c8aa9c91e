using Slipline.Engine.Entities;
using Slipline.Game.World;

namespace Slipline.Game.Ecs;

/// <summary>Adds the index of traffic cars by the lane in which they were spawned.</summary>
public sealed class GameEntityIndices(GameContext game) : IFirstPassLoader
{
    public const string InitialRoadLineBackgroundCars = "RdLnBckgrndCrs";

    public int LoadPriority => 0;

    public Task LoadAsync()
    {
        var cars = game.GetGroup(GameMatcher.AllOf(GameMatcher.BackgroundCar, GameMatcher.InitialRoadLine));
        game.AddEntityIndex(InitialRoadLineBackgroundCars, new EntityIndex<GameEntity, RoadLine>(cars, static car => car.InitialRoadLine));
        return Task.CompletedTask;
    }
}

public static class ContextIndicesExtensions
{
    /// <summary>A live set: read it at once, do not keep it.</summary>
    public static EntitySet<GameEntity> GetBackgroundCarsAtInitialRoadLine(this GameContext game, RoadLine roadLine) =>
        game.GetEntityIndex<EntityIndex<GameEntity, RoadLine>>(GameEntityIndices.InitialRoadLineBackgroundCars).Find(roadLine);
}
