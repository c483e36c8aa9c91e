using Slipline.Engine.Entities;
using Slipline.Engine.Ui;
using Slipline.Game.Ecs;

namespace Slipline.Content.Screens;

/// <summary>Keeps a part of the HUD out of the camera flight that opens a race, and fades it in with "GO".</summary>
internal sealed class HiddenDuringIntro : UiComponent, IUpdate
{
    private const float FadeSeconds = 0.2f;

    private Group<MetaEntity> _flights = null!;

    public required CanvasGroup Group { get; init; }

    public static CanvasGroup Layer(params ReadOnlySpan<UiComponent?> parts)
    {
        var layer = Parts.Layers(parts).Filling();
        layer.SceneObject.Add(new HiddenDuringIntro { Group = layer });
        return layer;
    }

    public void SetDependencies(MetaContext meta) =>
        _flights = meta.GetGroup(MetaMatcher.AllOf(MetaMatcher.FlyCameraCountdown).NoneOf(MetaMatcher.Completed));

    public void Update() =>
        Group.Alpha = _flights.Count > 0 ? 0 : Smoothing.MoveTowards(Group.Alpha, 1, Host.Clock.UnscaledDeltaTime / FadeSeconds);
}
