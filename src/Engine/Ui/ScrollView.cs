namespace Slipline.Engine.Ui;

/// <summary>
/// A window on contents that are larger. The contents hang on the window's upper left corner by their own, so that their
/// anchored position is how far they are scrolled: x from 0 down to the left, y from 0 up.
/// </summary>
public class ScrollView : UiComponent, IPointerDrag, IPointerWheel, IUpdate
{
    /// <summary>The share of the speed that is left after a second.</summary>
    private const float SpeedLeft = 0.1f;

    private const float SlowestGlide = 10;
    private const float SpringSeconds = 0.08f;
    private const float WheelStep = 160,
        WheelSeconds = 0.08f;

    private bool _isDragged;
    private Vector2 _speed;
    private Vector2 _dragged;
    private Vector2 _wheel;

    public required RectTransform Content { get; set; }
    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;

    public bool IsMoving => _isDragged || _speed != Vector2.Zero || _wheel != Vector2.Zero;

    private Vector2 Axes => new(Horizontal ? 1 : 0, Vertical ? 1 : 0);

    /// <summary>The lowest x and the highest y of the contents.</summary>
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
        // One wheel serves for either direction.
        var turn = !Vertical && e.Wheel.X == 0 ? new Vector2(e.Wheel.Y, 0) : e.Wheel;
        _wheel += new Vector2(turn.X, -turn.Y) * Axes * WheelStep;
    }

    /// <summary>Glides by a distance, as a turn of the wheel does.</summary>
    public void ScrollBy(Vector2 distance) => _wheel += distance * Axes;

    public void StopMovement() => _speed = _wheel = Vector2.Zero;

    /// <summary>Scrolls just as far as it takes to show an element.</summary>
    public void Reveal(RectTransform element, float margin = 24)
    {
        var rect = element.Rect;
        var low = RectTransform.InverseTransformPoint(element.TransformPoint(new Vector3(rect.Min, 0)));
        var high = RectTransform.InverseTransformPoint(element.TransformPoint(new Vector3(rect.Max, 0)));
        var window = RectTransform.Rect;
        var move = new Vector2(
            Shift(low.X - margin, high.X + margin, window.Min.X, window.Max.X),
            Shift(low.Y - margin, high.Y + margin, window.Min.Y, window.Max.Y)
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
            // A finger that rests before it lets go leaves the contents at rest.
            if (Host.Input.Pointer == _lastPointer)
                _speed *= 0.7f;
            _lastPointer = Host.Input.Pointer;
            return;
        }
        var seconds = Host.Clock.UnscaledDeltaTime;
        var at = Content.AnchoredPosition;
        var next = at + _speed * seconds;
        _speed *= MathF.Pow(SpeedLeft, seconds);
        if (_speed.LengthSquared() < SlowestGlide * SlowestGlide)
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

    /// <summary>The further beyond the end, the harder it pulls back.</summary>
    private Vector2 Resisted(Vector2 beyond)
    {
        return new Vector2(Resist(beyond.X, RectTransform.Size.X), Resist(beyond.Y, RectTransform.Size.Y));
        static float Resist(float by, float room) => room <= 0 ? 0 : MathF.Sign(by) * (1 - 1 / (MathF.Abs(by) * 0.55f / room + 1)) * room;
    }
}
