using Slipline.Engine.Ui;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes;

/// <summary>Shows the class of a car.</summary>
public abstract class ICarTierBadge : Component
{
    public abstract void SetCarLevel(CarTierLevel level);
}

/// <summary>By the name that the code has for it.</summary>
public sealed class TestCarTierBadge : ICarTierBadge
{
    public required Label Label { get; init; }

    public override void SetCarLevel(CarTierLevel level) => Label.Text = level.ToString();
}
