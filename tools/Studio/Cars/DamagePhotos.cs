using Slipline.Content.Cars;
using Slipline.Content.Damage;
using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Studio;

/// <summary>Each car after one light blow to its tail, after three hard ones, and as a wreck.</summary>
internal static class DamagePhotos
{
    /// <summary>The number of blows, their strength, and whether the nose is hit as well.</summary>
    private static readonly (string Name, int Blows, float Strength, bool AtBothEnds)[] Stages =
    [
        ("light", 1, 0.45f, false),
        ("heavy", 3, 0.9f, false),
        ("wreck", 3, 1, true),
    ];

    public static IEnumerable<StudioSubject> Subjects =>
        CarList.All.SelectMany(static car =>
            Stages.Select(stage => new StudioSubject(
                $"damage/{car.Name.ToLowerInvariant()}-{stage.Name}",
                host => StudioRoad.Park(host, Damaged(car, stage.Blows, stage.Strength, stage.AtBothEnds)),
                Around(0, 16),
                Around(35, 12),
                Around(-40, 8),
                Around(0, 2)
            ))
        );

    private static SceneObject Damaged(PlayerCar card, int blows, float strength, bool atBothEnds)
    {
        var car = CarList.Build(card);
        var model = car.Require<CarModel>();
        var whole = model.Shell.Mesh!;
        var (rear, front, dents) = (new RearWear(model), new FrontWear(model), new List<Dent>());
        foreach (var end in (ReadOnlySpan<int>)(atBothEnds ? [-1, 1] : [-1]))
        {
            var (place, push) = (new Vector3(0.4f, 0.55f, end * model.Size.Z / 2), new Vector3(0, 0, -end));
            for (var i = 0; i < blows; i++)
                _ = end < 0 ? rear.Add(place, strength, whole) : front.Add(place, push, strength, whole);
            var depth = DentRules.Player.MaxDepthAtEnds * (1 - MathF.Pow(1 - strength * DentRules.Player.CrushedAtOnce, blows));
            dents.Add(new(place, push, DentedBody.StartOf(whole, place, push, 0.7f), 0.7f, depth) { Folding = DentRules.Player.Folding });
        }
        model.Shell.Mesh = DentedMesh.Of(
            whole,
            dents,
            DentedMesh.NearTolerance,
            rear.Damage,
            new BrokenGlass(model, [.. dents]),
            front.Panels
        );
        RearDamage.ShowLamps(model, rear.Damage);
        return car;
    }

    private static Viewpoint Around(float yaw, float pitch)
    {
        var turn = Angles.FromEuler(pitch, yaw, 0);
        return StudioRoad.See(new Vector3(0, 0.7f, 0) - Vector3.Transform(Vector3.UnitZ, turn) * 6, turn, 29);
    }
}
