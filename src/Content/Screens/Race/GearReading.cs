using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Lets each new gear pop into place. An "N" appears only once it lasts, not between two gears.</summary>
internal sealed class GearReading : Component, IUpdate
{
    /// <summary>Longer than any gear change.</summary>
    private const float NeutralAfterSeconds = 0.6f;
    private const float PopScale = 1.5f,
        PopSeconds = 0.25f;

    private string _shown = "";
    private float _seconds;

    public required Label Gear { get; init; }
    public required CanvasGroup Group { get; init; }

    public static void AddTo(Label gear) =>
        gear.SceneObject.Add(new GearReading { Gear = gear, Group = gear.SceneObject.Add(new CanvasGroup()) });

    public void Update()
    {
        if (Gear.Text != _shown)
        {
            _shown = Gear.Text;
            _seconds = 0;
        }
        _seconds += Host.Clock.DeltaTime;
        Group.Alpha = _shown == "N" && _seconds < NeutralAfterSeconds ? 0 : 1;
        Transform.LocalScale = new Vector3(float.Lerp(PopScale, 1, Ease.CubicOut.At(MathF.Min(_seconds / PopSeconds, 1))));
    }
}
