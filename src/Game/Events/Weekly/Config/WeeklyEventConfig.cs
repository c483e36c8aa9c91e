using Slipline.Engine.Data;

namespace Slipline.Game.Events;

/// <summary>The weeks of an event. After the last comes the first again.</summary>
public sealed record WeeklyEventConfigAbVariant(EventConfigEntity[] Events) : ICheckedData
{
    public IEnumerable<string> FindMistakes() => Events.Length == 0 ? ["at least one week was expected"] : [];
}

/// <summary>The data file of a weekly event. The first variant is the control variant, and stands in for missing ones.</summary>
public abstract class WeeklyEventConfig : ICheckedData
{
    public required WeeklyEventConfigAbVariant[] AbVariants { get; init; }

    public int GetAbVariantsCount() => AbVariants.Length;

    public WeeklyEventConfigAbVariant GetAbVariant(int index) => AbVariants.GetElementWithOutOfRangeFallback(index, 0);

    public IEnumerable<string> FindMistakes() => AbVariants.Length == 0 ? ["at least one variant was expected"] : [];
}
