namespace Slipline.Game.Ui;

/// <summary>A button that keeps the focus when the player steers left or right, and reports the step instead.</summary>
public sealed class SteppingButton : ExtendedButton
{
    /// <summary>-1 for left, 1 for right.</summary>
    public event Action<int>? Stepped;

    public override bool Steer(Vector2 direction)
    {
        if (direction.X == 0)
            return false;

        Stepped?.Invoke(MathF.Sign(direction.X));
        return true;
    }
}
