using Slipline.Engine.Motion;
using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Lets each new gear pop into place. Between two gears the last one stays: an "N" appears only once it lasts.</summary>
internal sealed class GearReading : Component, IUpdate
{
    /// <summary>Longer than any gear change.</summary>
    private const float NeutralAfterSeconds = 0.6f;
    private const float PopScale = 1.3f;
    private const float PopSeconds = 0.25f;

    private string _shown = "";
    private float _seconds;

    public required Label Gear { get; init; }
    public required CanvasGroup Group { get; init; }

    /// <summary>Lies under the gear, in the same place.</summary>
    public required Label LastGear { get; init; }

    public static void AddTo(Label gear, Label lastGear) =>
        gear.SceneObject.Add(
            new GearReading
            {
                Gear = gear,
                Group = gear.SceneObject.Add(new CanvasGroup()),
                LastGear = lastGear,
            }
        );

    public void Update()
    {
        if (Gear.Text != _shown)
        {
            LastGear.Text = _shown;
            _shown = Gear.Text;
            _seconds = 0;
        }
        _seconds += Host.Clock.DeltaTime;
        var isShifting = _shown == "N" && _seconds < NeutralAfterSeconds;
        Group.Alpha = isShifting ? 0 : 1;
        LastGear.Color = Gear.Color.WithAlpha(isShifting ? 1 : 0);
        Transform.LocalScale = new Vector3(float.Lerp(PopScale, 1, Ease.CubicOut.At(MathF.Min(_seconds / PopSeconds, 1))));
    }
}
