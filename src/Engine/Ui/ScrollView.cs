namespace Slipline.Engine.Ui;

/// <summary>
/// A viewport for larger contents. The contents are anchored by their upper left corner, so that their anchored position is
/// the scroll offset: x from 0 to negative, y from 0 to positive.
/// </summary>
public class ScrollView : UiComponent, IPointerDrag, IPointerWheel, IUpdate
{
    /// <summary>Share of the scroll speed that is left after a second.</summary>
    private const float SpeedLeftPerSecond = 0.1f;

    private const float MinGlideSpeed = 10;
    private const float SpringSeconds = 0.08f;
    private const float WheelStep = 160;
    private const float WheelSeconds = 0.08f;

    private bool _isDragged;
    private Vector2 _speed;
    private Vector2 _dragged;
    private Vector2 _wheel;

    public required RectTransform Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    /// <summary>Room that <see cref="Reveal"/> keeps between an element and the edges.</summary>
    public float RevealMargin { get; set; } = 24;

    public bool IsMoving => _isDragged || _speed != Vector2.Zero || _wheel != Vector2.Zero;

    private Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>The scroll offset at the end of the contents.</summary>
    private Vector2 End => new(MathF.Min(RectTransform.Size.X - Content.Size.X, 0), MathF.Max(Content.Size.Y - RectTransform.Size.Y, 0));

    public virtual void DragStart(PointerEvent e)
    {
        StopMovement();
        _isDragged = true;
        _dragged = Content.AnchoredPosition;
    }

    public virtual void Drag(PointerEvent e)
    {
        if (!_isDragged)
            return;
        _dragged += e.Delta * Axes;
        var inside = Inside(_dragged);
        Content.AnchoredPosition = inside + Resisted(_dragged - inside);
        var seconds = Host.Clock.UnscaledDeltaTime;
        if (seconds > 0)
            _speed = Vector2.Lerp(_speed, e.Delta * Axes / seconds, 0.5f);
    }

    public virtual void DragEnd(PointerEvent e) => _isDragged = false;

    public virtual void Wheel(PointerEvent e)
    {
        _speed = Vector2.Zero;
        // A wheel without a sideways axis also scrolls horizontally.
        var turn = !Vertical && e.Wheel.X == 0 ? new Vector2(e.Wheel.Y, 0) : e.Wheel;
        _wheel += new Vector2(turn.X, -turn.Y) * Axes * WheelStep;
    }

    /// <summary>Scrolls smoothly by a distance, as the mouse wheel does.</summary>
    public void ScrollBy(Vector2 distance) => _wheel += distance * Axes;

    public void StopMovement() => _speed = _wheel = Vector2.Zero;

    /// <summary>Scrolls only as far as needed to show an element.</summary>
    public void Reveal(RectTransform element)
    {
        var rect = element.Rect;
        var low = RectTransform.InverseTransformPoint(element.TransformPoint(new Vector3(rect.Min, 0)));
        var high = RectTransform.InverseTransformPoint(element.TransformPoint(new Vector3(rect.Max, 0)));
        var window = RectTransform.Rect;
        var move = new Vector2(
            Shift(low.X - RevealMargin, high.X + RevealMargin, window.Min.X, window.Max.X),
            Shift(low.Y - RevealMargin, high.Y + RevealMargin, window.Min.Y, window.Max.Y)
        );
        _speed = Vector2.Zero;
        _wheel = Inside(Content.AnchoredPosition + move * Axes) - Content.AnchoredPosition;

        static float Shift(float from, float to, float least, float most) =>
            from < least ? least - from
            : to > most ? most - to
            : 0;
    }

    public void Update()
    {
        if (_isDragged)
        {
            // If the finger rests before it is lifted, the contents stop.
            if (Host.Input.Pointer == _lastPointer)
                _speed *= 0.7f;
            _lastPointer = Host.Input.Pointer;
            return;
        }
        var seconds = Host.Clock.UnscaledDeltaTime;
        var at = Content.AnchoredPosition;
        var next = at + _speed * seconds;
        _speed *= MathF.Pow(SpeedLeftPerSecond, seconds);
        if (_speed.LengthSquared() < MinGlideSpeed * MinGlideSpeed)
            _speed = Vector2.Zero;

        var step = _wheel * (1 - MathF.Exp(-seconds / WheelSeconds));
        if (_wheel.LengthSquared() < 1)
            (step, _wheel) = (_wheel, Vector2.Zero);
        else
            _wheel -= step;
        next += step;

        var inside = Inside(next);
        if (next != inside)
        {
            var beyond = (next - inside) * MathF.Exp(-seconds / SpringSeconds);
            _speed *= MathF.Exp(-seconds / SpringSeconds);
            _wheel = Vector2.Zero;
            next = beyond.LengthSquared() < 0.25f ? inside : inside + beyond;
        }
        if (next != at)
            Content.AnchoredPosition = next;
    }

    private Vector2 _lastPointer;

    private Vector2 Inside(Vector2 position)
    {
        var end = End;
        return new Vector2(
            Horizontal ? Math.Clamp(position.X, end.X, 0) : position.X,
            Vertical ? Math.Clamp(position.Y, 0, end.Y) : position.Y
        );
    }

    /// <summary>The resistance grows with the distance beyond the end.</summary>
    private Vector2 Resisted(Vector2 beyond)
    {
        return new Vector2(Resist(beyond.X, RectTransform.Size.X), Resist(beyond.Y, RectTransform.Size.Y));
        static float Resist(float by, float room) => room <= 0 ? 0 : MathF.Sign(by) * (1 - 1 / (MathF.Abs(by) * 0.55f / room + 1)) * room;
    }
}
