namespace Slipline.Game.Ai;

/// <summary>Fades the car of a ghost opponent.</summary>
public interface ITransparentNearPlayerBehaviour
{
    void Initialize();
    void MakeTransparent();
    void MakeOpaque();

    /// <param name="percentage01">The nearness to the player: 0 is opaque.</param>
    /// <param name="veil01">1 leaves only a faint veil of the car.</param>
    /// <param name="presence01">0 hides the car.</param>
    void SetTransparentPercentage(float percentage01, float veil01 = 0, float presence01 = 1);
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
