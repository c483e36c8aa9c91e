using Slipline.Engine.Drawing;
using Slipline.Game.Ui;

namespace Slipline.Game.World;

/// <summary>A map as the map selection shows it. Keys belong to the string table "Game"; the plain texts stand in for missing ones.</summary>
public sealed record RaceMapUICardConfigEntity
{
    public required string MapName { get; init; }
    public string MapNameLocalizationKey { get; init; } = "";
    public string MapInfo { get; init; } = "";
    public string MapInfoLocalizationKey { get; init; } = "";
    public RaceMapLockStatus LockStatus { get; init; }

    /// <summary>The campaign chapter to finish first; for <see cref="RaceMapLockStatus.LockedByCampaign"/>.</summary>
    public int LockedByCampaignIndex { get; init; }

    public IReadOnlyList<Season> Seasons { get; init; } = [];

    public bool IsLockedByCampaign => LockStatus == RaceMapLockStatus.LockedByCampaign;

    public string GetLocalizedName(ILocalizationProvider localization) =>
        localization.GetLocalizationOrDefault(TextLocalizer.GameTable, MapNameLocalizationKey, MapName);

    /// <summary>The name with the time of day, such as "Coast · Evening".</summary>
    public string DescribePlace(ILocalizationProvider localization) =>
        Seasons is [var only]
            ? $"{GetLocalizedName(localization)} · {localization.GetLocalizationOrDefault(TextLocalizer.GameTable, only.SeasonNameLocalizationKey, only.SeasonName)}"
            : GetLocalizedName(localization);
}

/// <summary>One card of a map.</summary>
public sealed record Season(string SeasonName, string SeasonNameLocalizationKey, Texture? Icon, SeasonAvailabilityStatus Status);
