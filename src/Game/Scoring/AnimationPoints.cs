namespace Slipline.Game.Scoring;

/// <summary>A shown score on its way from one value to another.</summary>
public struct AnimationPoints(int from, int to, float animationDuration)
{
    public float animationProgress01 = 0;
    public float animationDuration = animationDuration;
    public int from = from;
    public int to = to;

    /// <summary>Moves on and gives the points to show; false once it had already arrived.</summary>
    public bool TryUpdatePoints(float deltaTime, out int currentPoints)
    {
        currentPoints = to;
        if (animationProgress01 >= 1)
            return false;
        animationProgress01 += deltaTime / animationDuration;
        currentPoints = (int)MathF.Round(from + (to - from) * Math.Clamp(animationProgress01, 0, 1));
        return true;
    }
}
