using Slipline.Content.Baking;
using Slipline.Content.Cars.Models;
using Slipline.Content.Cars.Workshop;
using Slipline.Content.Studio;
using Slipline.Engine.Assets;
using Slipline.Game.Ecs;

namespace Slipline.Content.Cars;

/// <summary>Every car. To add one, write its file beside <see cref="Pico"/> and put it in this list.</summary>
public static class CarList
{
    public static readonly IReadOnlyList<CarBlueprint> All = [Pico.Blueprint];

    public static IEnumerable<IBakedAsset> Baked => All.Select(static car => new BakedCar(car));

    public static IEnumerable<StudioSubject> Subjects => All.Select(static car => StudioSubject.Of(KeyOf(car), () => Build(car)));

    /// <summary>The cars' templates by their keys, such as "cars/pico".</summary>
    public static void Register(AssetRegistry assets)
    {
        foreach (var car in All) assets.Register(KeyOf(car), () => new Template<EntityView>(KeyOf(car), () => Build(car)));
    }

    private static string KeyOf(CarBlueprint car) => "cars/" + car.Name.ToLowerInvariant().Replace(' ', '-');

    public static SceneObject Build(CarBlueprint car) => CarTemplate.Build(car, BakedCar.Open(car), Color.Hex(0xF2B705), "Quint");
}
