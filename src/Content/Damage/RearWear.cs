using Slipline.Engine.Drawing;
using Slipline.Game.Garage;

namespace Slipline.Content.Damage;

/// <param name="BootAngle">Degrees by which the boot is open.</param>
/// <param name="BumperAngle">Degrees by which one end of the bumper hangs down and sticks out, or null if it is lost.</param>
internal readonly record struct RearStage(float BootAngle, float? BumperAngle);

/// <summary>
/// What blows to the rear half of a car have loosened since the last repair, from behind or from the side: its boot and its bumper,
/// which the player sees all the time.
/// </summary>
/// <param name="fromAhead">How much a blow to the front half counts, compared with one to the rear.</param>
internal sealed class RearWear(CarModel model, float fromAhead = 0)
{
    private static readonly RearStage[] Stages = [new(8, 3.2f), new(10, 8.5f), new(15, null)];

    /// <summary>Strength of a blow that shakes nothing loose.</summary>
    private const float Harmless = 0.2f;

    /// <summary>Metres. Dents move the lamps later on.</summary>
    private readonly float _lampHeight = model.Lamps[CarSlot.BrakeLamp].Places.Average(static lamp => lamp.Transform.LocalPosition.Y);

    private readonly BlowCounter _blows = new(0.4f, 1.4f, 2.2f);
    private int _lampSide;

    public RearDamage? Damage { get; private set; }

    /// <param name="place">Of the hit, in the car's own space.</param>
    /// <param name="whole">The car's mesh without damage.</param>
    /// <returns>Whether more has come loose.</returns>
    public bool Add(Vector3 place, float strength, Mesh whole)
    {
        if (place.Z > 0)
            strength *= fromAhead;
        if (strength <= Harmless || !_blows.Add(strength))
            return false;
        var side = place.X < 0 ? -1 : 1;
        if (Damage == null)
            _lampSide = side;
        Damage = new(model, whole, Stages[_blows.Stage - 1], _lampHeight, _lampSide, side);
        return true;
    }

    public void Repair()
    {
        _blows.Reset();
        Damage = null;
    }
}
