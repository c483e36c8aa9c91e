namespace Slipline.Engine.Ui;

/// <summary>Reacts to a click, Enter or the pad.</summary>
public class Button : Control, IPointerClick
{
    public event Action? Clicked;

    /// <summary>Esc and the pad's back button also press it.</summary>
    public bool IsBack { get; set; }

    /// <summary>Leads back to the screen before, and sounds like that.</summary>
    public bool IsReturn { get; set; }

    /// <summary>Ends the game. A step to the side must not lead there by accident.</summary>
    public bool IsQuit { get; set; }

    public virtual void PointerClick(PointerEvent e) => Submit();

    public override void Submit()
    {
        if (IsUsable)
            Click();
    }

    protected void Click()
    {
        Host.Ui.Tell(this);
        try
        {
            Clicked?.Invoke();
        }
        catch (Exception e)
        {
            Host.Report($"The button \"{SceneObject.Name}\"", e);
        }
    }
}
