namespace Slipline.Game.Vehicle;

/// <summary>The driver's input. A car without an instance has its handbrake on.</summary>
public sealed class RawInputs
{
    public float steerInput { get; set; }
    public float throttleInput { get; set; }
    public float brakeInput { get; set; }
    public float handbrakeInput { get; set; } = 1;
    public float clutchInput { get; set; }
}
