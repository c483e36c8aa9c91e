using System.Text.Json.Serialization;

namespace Slipline.Game.Garage;

/// <summary>What can be chosen for each car. The values are part of saved games.</summary>
public enum CustomizationType
{
    Livery = 0,
    Rims = 1,
    WheelSkin = 2,
}

/// <summary>Saved customisations of all cars.</summary>
public sealed class CustomizationSavedDto
{
    [JsonPropertyName("c")]
    public List<CarCustomizationDto> Cars { get; set; } = [];

    /// <summary>Removes only the missing entries from a damaged save.</summary>
    public CustomizationSavedDto Repaired()
    {
        Cars ??= [];
        Cars.RemoveAll(static car => car == null);
        foreach (var car in Cars)
        {
            car.Customizations ??= [];
            car.Customizations.RemoveAll(static kind => kind == null);
            foreach (var kind in car.Customizations)
                kind.UnlockedCustomizationHashes ??= [];
        }
        return this;
    }
}

public sealed class CarCustomizationDto
{
    [JsonPropertyName("h")]
    public int CarHash { get; set; }

    [JsonPropertyName("c")]
    public List<CustomizationTypeDto> Customizations { get; set; } = [];
}

public sealed class CustomizationTypeDto
{
    [JsonPropertyName("t")]
    public CustomizationType CustomizationType { get; set; }

    [JsonPropertyName("s")]
    public int SavedCustomizationHash { get; set; }

    [JsonPropertyName("u")]
    public List<int> UnlockedCustomizationHashes { get; set; } = [];
}
