using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Lets keys and pad scroll a list whose rows cannot be chosen. Up at the list's top leaves it.</summary>
internal sealed class ScrollKeys : Control
{
    public required ScrollView View { get; init; }

    /// <summary>The distance that one press scrolls.</summary>
    public required float Step { get; init; }

    public override bool Steer(Vector2 direction)
    {
        if (direction.Y == 0 || (direction.Y > 0 && View.Content.AnchoredPosition.Y < 1))
            return false;

        View.ScrollBy(new Vector2(0, -direction.Y * Step));
        return true;
    }
}
