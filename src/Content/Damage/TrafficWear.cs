using Slipline.Content.Effects;
using Slipline.Engine.Drawing;
using Slipline.Engine.Physics;
using Slipline.Game.Foundation;
using Slipline.Game.Garage;
using Slipline.Game.Vehicle;

namespace Slipline.Content.Damage;

/// <summary>Dents a traffic car that was hit, and lets it steam or lose its rear lamps in a hard crash, until it returns to its pool.</summary>
internal sealed class TrafficWear(CarModel model) : Component, ICollisionListener
{
    /// <summary>
    /// m/s of closing speed that leave the first dent. What counts is not how much the car feels: a van or a bus crumples as well.
    /// </summary>
    private const float MinClosing = 3;

    /// <summary>m/s of closing speed that leave the deepest dent.</summary>
    private const float MaxClosing = 22;

    /// <summary>Strength of the hit that scrapes the paint.</summary>
    private const float Scrapes = 0.25f;

    /// <summary>Strength of the hit from behind that bursts the rear lamps.</summary>
    private const float BurstsLamps = 0.4f;

    /// <summary>Strength of the hit in the front that lets the engine steam.</summary>
    private const float Steams = 0.6f;

    /// <summary>Share of the burst out of the tail at a wall or a rail, where the player's car hides none of it.</summary>
    private const float BurstAtWall = 0.35f;

    private static readonly ParticleLook Steam = CarEffects.TyreSmoke with
    {
        Rate = 9,
        Duration = 7,
        MaxCount = 16,
        Lifetime = (1, 1.7f),
        Size = (0.35f, 0.6f),
        Growth = 3.4f,
        Lift = 0,
        Speed = (0.9f, 1.8f),
        Spread = 22,
        StartBox = new(0.4f, 0.15f, 0),
        Carried = 0.96f,
        Gravity = -0.5f,
        Drag = 0.4f,
        Wind = CarEffects.Breeze,
        StartColor = Color.Hex(0xECEEF2, 0.42f),
        EndColor = Color.Hex(0xDCDEE4, 0),
        Map = EffectTextures.Billow,
        Pictures = EffectTextures.Billows,
    };

    /// <summary>On the paint of a traffic car, besides its dents.</summary>
    private static readonly PaintDamage Scraped = new(Scratches: 0.6f, Dirt: 0.12f, Soot: 0) { LeftScrape = 0.3f, RightScrape = 0.3f };

    private readonly WornPaint _paint = new(model);
    private readonly DentedBody _body = new(model, DentRules.Traffic);
    private ParticleEmitter? _steam;
    private TailDebris? _tail;

    public void OnCollisionEnter(Collision collision)
    {
        if (Crash.Of(collision) is not { } crash)
            return;
        var strength = MathF.Sqrt(crash.ClosingSpeed.RemapClamped(MinClosing, MaxClosing, 0, 1));
        _body.Add(crash, strength);
        if (strength >= Scrapes)
            _paint.Show(Scraped with { Dents = _body.Dents }, _body.Whole).Forget();
        var place = model.Transform.InverseTransformPoint(crash.Contact.Point);
        if (strength >= Steams && place.Z > model.Size.Z / 4)
            LetSteamOut(place);
        if (strength >= BurstsLamps && place.Z < -model.Size.Z / 4)
            (_tail ??= new(model)).Burst(crash.IsAtWall ? strength * BurstAtWall : strength);
    }

    protected override void OnWake() => DamagedPaint.Prepare();

    protected override void OnDisabled()
    {
        _paint.Show(default, _body.Whole).Forget();
        _body.Repair();
    }

    /// <summary>The emitter is made at the first crash: few traffic cars ever have one.</summary>
    private void LetSteamOut(Vector3 place)
    {
        _steam ??= new SceneObject("Steam", SceneObject) { Transform = { LocalRotation = Angles.FromEuler(-90, 0, 0) } }.Add(
            new ParticleEmitter(Steam) { EmitsWhileStopped = true }
        );
        _steam.Transform.LocalPosition = new(place.X * 0.6f, 0.8f, place.Z - 0.3f);
        _steam.Play();
    }
}
