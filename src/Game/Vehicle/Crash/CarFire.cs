using Slipline.Engine.Drawing;

namespace Slipline.Game.Vehicle;

/// <summary>The fire in a wreck's engine bay. It lights what is around it, and a repair puts it out.</summary>
public sealed class CarFire : Component, ICarConditionPart, IUpdate
{
    /// <summary>Metres above the road at which its light lies on it.</summary>
    private const float LightHeight = 0.05f;

    private static readonly int GroundMask = Layers.Mask(Layers.Ground);

    /// <summary>Flames, embers and smoke.</summary>
    public required IReadOnlyList<ParticleEmitter> Emitters { get; init; }

    /// <summary>Below the engine.</summary>
    public required SceneObject Light { get; init; }

    public void Show(float health)
    {
        var burns = health <= 0;
        Light.SetActive(burns);
        foreach (var emitter in Emitters)
        {
            emitter.RateFactor = burns ? 1 : 0;
            // A repair puts the car back on the road in the middle of its own smoke.
            if (health >= 1)
                emitter.Clear();
        }
    }

    /// <summary>Lays the light on the road: the car itself pitches and sags.</summary>
    public void Update()
    {
        if (!Light.ActiveSelf)
            return;
        var above = Light.Transform.Position + Vector3.UnitY;
        if (!Host.Physics.RayCast(above, -Vector3.UnitY, 4, out var road, GroundMask))
            return;
        Light.Transform.SetPositionAndRotation(
            road.Point + road.Normal * LightHeight,
            Extensions.SurfaceAlignedRotation(road.Normal, Transform.Forward)
        );
    }
}
