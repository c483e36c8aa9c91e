namespace Slipline.Game.Vehicle;

/// <summary>What the driver asks for. A car without one stands on its handbrake.</summary>
public sealed class RawInputs
{
    public float steerInput { get; set; }
    public float throttleInput { get; set; }
    public float brakeInput { get; set; }
    public float handbrakeInput { get; set; } = 1;
    public float clutchInput { get; set; }
}
