using Slipline.Engine.Ui;
using Slipline.Game.Garage;

namespace Slipline.Game.Modes;

/// <summary>Shows the class of a car.</summary>
public abstract class ICarTierBadge : Component
{
    public abstract void SetCarLevel(CarTierLevel level);
}

/// <summary>Shows the class by the name of its enum member, for testing.</summary>
public sealed class TestCarTierBadge : ICarTierBadge
{
    public required Label Label { get; init; }

    public override void SetCarLevel(CarTierLevel level) => Label.Text = level.ToString();
}
