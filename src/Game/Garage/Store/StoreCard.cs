using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>
/// A card in the row at the bottom of the store. Moving the focus to it with the arrow keys chooses it; Enter moves the
/// focus to the action buttons.
/// </summary>
public sealed class StoreCard : Component, IUpdate
{
    public required Button Button { get; init; }
    public required SceneObject Frame { get; init; }

    /// <summary>The chosen card gets the focus first, so that Enter never buys something by accident.</summary>
    public void SetChosen(bool isChosen) => Frame.SetActive(Button.IsChosen = Button.IsMain = isChosen);

    public void Update()
    {
        if (Host.Ui.ShowsFocus && Host.Ui.Focused == Button && !Button.IsChosen)
            Button.Submit();
    }

    /// <summary>Moves the keys' focus to the first active button below <paramref name="actions"/>.</summary>
    public static void GoOnTo(UiComponent actions)
    {
        if (actions.Host.Ui.ShowsFocus && actions.SceneObject.GetInChildren<Button>() is { } first)
            actions.Host.Ui.Focused = first;
    }
}
