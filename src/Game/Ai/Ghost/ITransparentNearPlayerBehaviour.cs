namespace Slipline.Game.Ai;

/// <summary>Fades the car of a ghost opponent.</summary>
public interface ITransparentNearPlayerBehaviour
{
    void Initialize();
    void MakeTransparent();
    void MakeOpaque();

    /// <param name="percentage01">0 is opaque, and 1 is the lowest alpha.</param>
    /// <param name="presence01">0 hides the car with its lamps and its shadow.</param>
    void SetTransparentPercentage(float percentage01, float presence01 = 1);
}

public sealed class TransparentNearPlayerRegistrar : EntityViewComponentRegistrar
{
    public override void RegisterComponents(GameEntity entity) =>
        entity.AddTransparentNearPlayerBehaviour(SceneObject.Require<ITransparentNearPlayerBehaviour>());

    public override void UnregisterComponents(GameEntity entity)
    {
        if (entity.hasTransparentNearPlayerBehaviour)
            entity.RemoveTransparentNearPlayerBehaviour();
    }
}
