namespace Slipline.Engine.Ui;

/// <summary>A value that the player drags along a line, or changes with arrow keys.</summary>
public sealed class Slider : Control, IPointerDrag
{
    private const int StepsWithoutStep = 20;

    public float Least
    {
        get;
        set
        {
            field = value;
            Value = Value;
            Show();
        }
    }
    public float Most
    {
        get;
        set
        {
            field = value;
            Value = Value;
            Show();
        }
    } = 1;

    /// <summary>Distance between the possible values; 0 allows any.</summary>
    public float Step { get; set; }

    public float Value
    {
        get;
        set
        {
            if (!Take(value, ref field))
                return;
            Show();
            Changed?.Invoke(field);
        }
    }

    /// <summary>Stretched from the start to the value.</summary>
    public RectTransform? Fill
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Its centre is at the value.</summary>
    public RectTransform? Handle
    {
        get;
        set
        {
            field = value;
            Show();
        }
    }

    /// <summary>Raised when the player changes the value.</summary>
    public event Action<float>? Moved;

    /// <summary>Raised when the player or code changes the value.</summary>
    public event Action<float>? Changed;

    public override void PointerDown(PointerEvent e)
    {
        base.PointerDown(e);
        MoveTo(e);
    }

    public void DragStart(PointerEvent e) { }

    public void Drag(PointerEvent e) => MoveTo(e);

    public void DragEnd(PointerEvent e) { }

    public override bool Steer(Vector2 direction)
    {
        if (direction.X == 0)
            return false;
        Change(Value + MathF.Sign(direction.X) * (Step > 0 ? Step : (Most - Least) / StepsWithoutStep));
        return true;
    }

    private void MoveTo(PointerEvent e)
    {
        var local = RectTransform.InverseTransformPoint(new Vector3(e.Position, 0));
        var rect = RectTransform.Rect;
        var half = (Handle?.Size.X ?? 0) / 2;
        if (rect.Width > half * 2)
            Change(float.Lerp(Least, Most, Math.Clamp((local.X - rect.Min.X - half) / (rect.Width - half * 2), 0, 1)));
    }

    private void Change(float value)
    {
        var before = Value;
        if (!IsUsable)
            return;
        Value = value;
        if (Value != before)
            Moved?.Invoke(Value);
    }

    private bool Take(float value, ref float field)
    {
        if (Step > 0)
            value = Least + MathF.Round((value - Least) / Step) * Step;
        value = Math.Clamp(value, Least, MathF.Max(Least, Most));
        if (value == field)
            return false;
        field = value;
        return true;
    }

    private void Show()
    {
        var share = Most > Least ? (Value - Least) / (Most - Least) : 0;
        if (Fill != null)
            Fill.AnchorMax = Fill.AnchorMax with { X = share };
        if (Handle == null)
            return;
        Handle.AnchorMin = Handle.AnchorMin with { X = share };
        Handle.AnchorMax = Handle.AnchorMax with { X = share };
        // Keep the handle inside the line at both ends.
        Handle.Pivot = Handle.Pivot with
        {
            X = share,
        };
    }
}
