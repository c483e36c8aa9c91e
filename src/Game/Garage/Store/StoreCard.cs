using Slipline.Engine.Ui;

namespace Slipline.Game.Garage;

/// <summary>A card along the bottom of the store. Arrows choose it by coming to it, and Enter goes on to what can be done with it.</summary>
public sealed class StoreCard : Component, IUpdate
{
    public required Button Button { get; init; }
    public required SceneObject Frame { get; init; }

    /// <summary>The keys begin on the chosen card, never on a button that takes money.</summary>
    public void SetChosen(bool isChosen) => Frame.SetActive(Button.IsChosen = Button.IsMain = isChosen);

    public void Update()
    {
        if (Host.Ui.ShowsFocus && Host.Ui.Focused == Button && !Button.IsChosen)
            Button.Submit();
    }

    /// <summary>Hands the keys to the first button that there is among the actions.</summary>
    public static void GoOnTo(UiComponent actions)
    {
        if (actions.Host.Ui.ShowsFocus && actions.SceneObject.GetInChildren<Button>() is { } first)
            actions.Host.Ui.Focused = first;
    }
}
