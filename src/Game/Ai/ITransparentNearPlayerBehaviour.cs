namespace Slipline.Game.Ai;

/// <summary>The look of an opponent that one can drive through.</summary>
public interface ITransparentNearPlayerBehaviour
{
    void Initialize();
    void MakeTransparent();
    void MakeOpaque();

    /// <summary>1 is as transparent as it gets.</summary>
    void SetTransparentPercentage(float percentage01);
}
