/*
 * Gives a gate its multiplier and the animation that ends it. The registrar puts both on the
 * entity when the view is bound, and MultiplyDriftPointsOnTrigger reads the multiplier and starts
 * the animation for the result. When the scene object is switched off at the end,
 * DestructPointsMultiplierWhenSceneObjectDeactivated marks the entity as destructed.
 */
using Slipline.Engine.Drawing;
using Slipline.Engine.Motion;
using Slipline.Game.Scoring;

namespace Slipline.Game.Events.Drift;

/// <summary>Turns a used gate to the colour of its result, fades it out and switches it off.</summary>
public sealed class DriftPointsMultiplierBehaviour : Component, IDriftPointsMultiplierBehaviour
{
    private const float ColorSeconds = 0.1f;
    private const float FadeSeconds = 0.25f;

    public required Color GrantedColor { get; init; }
    public required Color DeniedColor { get; init; }

    /// <summary>Lights the road in the gate's colour.</summary>
    public Lamp? Lamp { get; init; }

    public void AnimateGranted() => Animate(GrantedColor);

    public void AnimateDenied() => Animate(DeniedColor);

    private void Animate(Color color)
    {
        var renderers = SceneObject.GetAllInChildren<MeshRenderer>();
        // The renderers share one copy, so Paint recolours the whole gate through a single
        // material and leaves the source material as it was. The gate needs at least one renderer
        // with a material, or the indexing throws.
        var material = renderers[0].Materials[0].Copy();
        foreach (var renderer in renderers)
            renderer.Materials = [material];

        // The object goes off after 0.1 + 0.25 = 0.35 seconds, and the gate's entity lives at
        // least that long.
        Host.Tweens.Play(
            Tween
                .Sequence()
                .Then(Tween.Between(material.BaseColor, color, ColorSeconds, Paint))
                .Then(Tween.Between(color, color.WithAlpha(0), FadeSeconds, Paint))
                .For(SceneObject)
                .WhenDone(() => SceneObject.SetActive(false))
        );

        // The lamp's colour is scaled by the alpha so that its light fades with the gate: half as
        // strong at 0.5, dark at 0.
        void Paint(Color shown)
        {
            material.BaseColor = shown;
            material.Emission = shown;
            if (Lamp != null)
                Lamp.Color = shown * shown.A;
        }
    }
}

public sealed class DriftPointsMultiplierRegistrar : EntityViewComponentRegistrar
{
    /// <summary>
    /// The default doubles the open combo, for example from 300 to 600 points.
    /// </summary>
    public float Multiplier { get; init; } = 2;
    public IDriftPointsMultiplierBehaviour? Behaviour { get; init; }

    public override void RegisterComponents(GameEntity entity)
    {
        entity.AddDriftPointsMultiplier(Multiplier);
        if (Behaviour != null)
            entity.AddDriftPointsMultiplierBehaviour(Behaviour);
    }

    public override void UnregisterComponents(GameEntity entity)
    {
        if (entity.hasDriftPointsMultiplier)
            entity.RemoveDriftPointsMultiplier();
        if (entity.hasDriftPointsMultiplierBehaviour)
            entity.RemoveDriftPointsMultiplierBehaviour();
    }
}
