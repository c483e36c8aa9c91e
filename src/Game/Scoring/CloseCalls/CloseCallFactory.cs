namespace Slipline.Game.Scoring;

public interface ICloseCallFactory
{
    /// <param name="entityId">The car whose close passes count.</param>
    /// <param name="combinationDuration">Seconds within which the next pass continues the combo.</param>
    MetaEntity CreateCloseCallForEntity(int entityId, float combinationDuration);
}

public sealed class CloseCallFactory : ICloseCallFactory
{
    private const int UsualNeighbours = 3;
    private const int UsualBlacklist = 10;

    public MetaEntity CreateCloseCallForEntity(int entityId, float combinationDuration)
    {
        var tracker = CreateEntity.EmptyMeta().AddGameEntityLink(entityId);
        tracker.isCloseCall = true;
        return tracker
            .AddGameEntitiesBuffer(new HashSet<int>(UsualNeighbours))
            .AddGameEntitiesBufferBlacklist(new HashSet<int>(UsualBlacklist))
            .AddRewardValue(0)
            .AddComboTimeoutDuration(combinationDuration)
            .AddCountInRow(0)
            .AddCountInFrame(0)
            .AddTotalCount(0)
            .AddMaxCombination(0);
    }
}
