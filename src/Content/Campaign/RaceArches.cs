using Slipline.Content.Baking;
using Slipline.Content.Maps;
using Slipline.Engine.Assets;
using Slipline.Game.Modes.Campaign;
using Slipline.Game.World;

namespace Slipline.Content.Campaign;

/// <summary>The templates of the gate and the finish. Each copy is built as wide as the road of the current map.</summary>
internal static class RaceArches
{
    /// <summary>Metres from the asphalt's edge to the middle of a post, which stands just behind the barrier.</summary>
    private const float BesideTheRoad = 1.35f;

    public static IEnumerable<IBakedAsset> Baked => [ArchBanners.Gate, ArchBanners.Finish];

    public static void Register(AssetRegistry assets)
    {
        assets.Register("race/checkpoint", static () => Template(static () => new EliminationRaceCheckpoint(), ArchModel.Gate));
        assets.Register("race/finish", static () => Template(static () => new EliminationRaceFinish(), ArchModel.Finish));
    }

    public static float HalfSpanOn(MapPlan map) => map.Road.LanesHalfWidth + map.Road.ShoulderWidth + BesideTheRoad;

    private static Template Template(Func<Component> marker, Func<float, SceneObject> model) =>
        new(
            "Arch",
            () =>
            {
                var arch = new SceneObject("Arch");
                arch.Add(marker());
                arch.Add(new FittedToRoad(model));
                return arch;
            }
        );

    private sealed class FittedToRoad(Func<float, SceneObject> model) : Component
    {
        private IRaceMapSelector _maps = null!;

        public void SetDependencies(IRaceMapSelector maps) => _maps = maps;

        protected override void OnWake()
        {
            var map = MapList.All.First(shipped => shipped.Hash == _maps.GetCurrentRaceMap()!.MapHash);
            model(HalfSpanOn(map.Plan)).Transform.SetParent(Transform, keepWorldPlace: false);
        }
    }
}
