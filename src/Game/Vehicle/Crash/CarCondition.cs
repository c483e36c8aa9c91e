namespace Slipline.Game.Vehicle;

/// <summary>A part of a car that shows how much health is left, without an effect on its driving.</summary>
public interface ICarConditionPart
{
    /// <param name="health">Share of the hit points that is left: 0 for a wreck.</param>
    void Show(float health);
}

/// <summary>Passes a car's health on to all parts that show it, whenever it changes.</summary>
public sealed class CarCondition : Component
{
    private List<ICarConditionPart> _parts = [];
    private float _health = float.NaN;

    public void Show(float health)
    {
        if (health == _health)
            return;
        _health = health;
        foreach (var part in _parts)
            part.Show(health);
    }

    protected override void OnWake() => _parts = SceneObject.GetAllInChildren<ICarConditionPart>(includeInactive: true);
}
