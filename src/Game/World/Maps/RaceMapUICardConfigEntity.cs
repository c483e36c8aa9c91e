using Slipline.Engine.Drawing;
using Slipline.Game.Ui;

namespace Slipline.Game.World;

/// <summary>
/// The texts and pictures of a map in the map selection. Keys belong to the string table "Game"; the plain texts replace
/// missing ones.
/// </summary>
public sealed record RaceMapUICardConfigEntity
{
    public required string MapName { get; init; }
    public string MapNameLocalizationKey { get; init; } = "";
    public string MapInfo { get; init; } = "";
    public string MapInfoLocalizationKey { get; init; } = "";
    public RaceMapLockStatus LockStatus { get; init; }

    /// <summary>Index of the campaign chapter to finish first; for <see cref="RaceMapLockStatus.LockedByCampaign"/>.</summary>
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

/// <summary>One card of a map, such as a time of day.</summary>
public sealed record Season(string SeasonName, string SeasonNameLocalizationKey, Texture? Icon, SeasonAvailabilityStatus Status);
