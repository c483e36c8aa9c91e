using Slipline.Engine.Ui;

namespace Slipline.Content.Screens;

/// <summary>Marks the card that the next press would choose: the one that the pointer or the arrows reached last.</summary>
internal sealed class CardInvitation : UiComponent, IUpdate
{
    private Vector2 _pointer;

    public required Control Card { get; init; }
    public required IReadOnlyList<SceneObject> Parts { get; init; }

    /// <summary>While one of them is shown, the card is locked.</summary>
    public required SceneObject[] Obstacles { get; init; }

    public void Update()
    {
        var isOpen = Card.IsUsable && !Array.Exists(Obstacles, static obstacle => obstacle.ActiveSelf);
        // A pointer that only happens to rest on a card does not choose it.
        if (isOpen && Card.State == ControlState.Hovered && Host.Input.Pointer != _pointer)
            Host.Ui.Focused = Card;
        _pointer = Host.Input.Pointer;
        for (var i = 0; i < Parts.Count; i++)
            Parts[i].SetActive(isOpen && Host.Ui.Focused == Card);
    }

    protected override void OnEnabled()
    {
        _pointer = Host.Input.Pointer;
        Update();
    }
}
