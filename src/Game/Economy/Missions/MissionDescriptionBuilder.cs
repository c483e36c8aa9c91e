/*
 * Finds the sentence for a mission under keys built from the name of its type, so renaming a
 * member of MissionType also changes the keys that the texts need.
 */
using Slipline.Game.Ui;

namespace Slipline.Game.Economy;

public interface IMissionDescriptionBuilder
{
    string BuildEmptyDescription();
    string BuildMissionDescription(MissionType missionType, int targetValue);
    string BuildMissionDescription(MissionType missionType, int[] targetUniqueValues);
}

/// <summary>Writes a mission as a sentence in the player's language. A type without a text shows its name and the target.</summary>
public sealed class MissionDescriptionBuilder(ILocalizationProvider localization, MissionAmounts amounts) : IMissionDescriptionBuilder
{
    public string BuildEmptyDescription() => "";

    public string BuildMissionDescription(MissionType missionType, int targetValue)
    {
        // A target of 1 can have its own sentence without a number. If it has none, the count text
        // below is used with 1 filled in.
        if (targetValue == 1 && localization.TryLocalize(TextLocalizer.GameTable, $"Mission.Once.{missionType}", out var sentence))
            return sentence;

        // The text is a format that receives the amount with its unit: a PlaySeconds target of 600
        // is filled in as 10.
        return localization.TryLocalize(TextLocalizer.GameTable, $"Mission.Count.{missionType}", out var format)
            ? string.Format(format, amounts.FormatWithUnit(missionType, targetValue))
            : $"{missionType} {targetValue}";
    }

    public string BuildMissionDescription(MissionType missionType, int[] targetUniqueValues) => $"{missionType}";
}
