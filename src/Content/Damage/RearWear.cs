using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <param name="From">The sum of blows, where 1 is the hardest one.</param>
/// <param name="BootAngle">Degrees by which the boot is open.</param>
/// <param name="BumperAngle">Degrees by which one end of the bumper hangs down and sticks out, or null if it is lost.</param>
internal readonly record struct RearStage(float From, float BootAngle, float? BumperAngle);

/// <summary>
/// Counts the blows to the rear half of a car since the last repair, from behind or from the side. They shake its boot and its
/// bumper loose, which the player sees all the time.
/// </summary>
/// <param name="fromAhead">How much a blow to the front half counts, compared with one to the rear.</param>
internal sealed class RearWear(CarModel model, float fromAhead = 0)
{
    private static readonly RearStage[] Stages = [new(0.4f, 8, 3.2f), new(1.4f, 10, 8.5f), new(2.2f, 15, null)];

    /// <summary>Strength of a blow that shakes nothing loose.</summary>
    private const float Harmless = 0.2f;

    private float _blows;
    private int _stage;
    private int _lampSide;

    public RearDamage? Damage { get; private set; }

    /// <param name="place">Of the hit, in the car's own space.</param>
    /// <param name="whole">The car's mesh without damage.</param>
    /// <returns>Whether more has come loose.</returns>
    public bool Add(Vector3 place, float strength, Mesh whole)
    {
        if (place.Z > 0)
            strength *= fromAhead;
        if (strength <= Harmless)
            return false;
        _blows += strength;
        var stage = Stages.Count(stage => _blows >= stage.From);
        if (stage == _stage)
            return false;
        var side = place.X < 0 ? -1 : 1;
        if (_stage == 0)
            _lampSide = side;
        _stage = stage;
        Damage = new(model, whole, Stages[stage - 1], _lampSide, side);
        return true;
    }

    public void Repair() => (_blows, _stage, Damage) = (0, 0, null);
}
