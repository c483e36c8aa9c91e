namespace Slipline.Game.Scoring;

/// <summary>Animates a shown score from one value to another.</summary>
public struct AnimationPoints(int from, int to, float animationDuration)
{
    public float animationProgress01 = 0;
    public float animationDuration = animationDuration;
    public int from = from;
    public int to = to;

    /// <summary>Advances the animation and returns the points to show; false if it had ended before.</summary>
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
