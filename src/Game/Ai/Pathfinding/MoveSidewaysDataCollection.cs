namespace Slipline.Game.Ai;

/// <summary>The search for a free offset on one side.</summary>
/// <param name="moveSign">-1 for the left side, 1 for the right.</param>
public sealed class MoveSidewaysData(int moveSign)
{
    public int MoveSign => moveSign;

    /// <summary>The obstacle that the next step on this side has to pass.</summary>
    public GameEntity Obstacle { get; set; } = null!;
    public bool IsNextSidewaysMoveAvailable { get; set; }
    public bool IsSafeOffsetXFound { get; set; }
    public float SafeOffsetX { get; set; }

    public void Clear(GameEntity obstacle)
    {
        Obstacle = obstacle;
        IsNextSidewaysMoveAvailable = true;
        IsSafeOffsetXFound = false;
        SafeOffsetX = 0;
    }
}

/// <summary>Alternates between the two sides until one has found a free offset or both have reached their end.</summary>
public sealed class MoveSidewaysDataCollection
{
    private readonly MoveSidewaysData _left = new(-1);
    private readonly MoveSidewaysData _right = new(1);
    private readonly List<MoveSidewaysData> _searching = new(2);
    private int _next;

    public bool HasNextMoveData => _searching.Count > 0 && !_searching[_next].IsSafeOffsetXFound;
    public bool HasSafeOffsetX => _searching.Count > 0 && _searching[_next].IsSafeOffsetXFound;

    public void Reset(GameEntity obstacle, bool startsLeft)
    {
        _left.Clear(obstacle);
        _right.Clear(obstacle);
        _next = 0;
        _searching.Clear();
        _searching.Add(startsLeft ? _left : _right);
        _searching.Add(startsLeft ? _right : _left);
    }

    public MoveSidewaysData GetNextMoveDataData() => _searching[_next];

    public float GetSafeOffsetX() => _searching[_next].SafeOffsetX;

    public void OnNextMoveDataProcessed()
    {
        var side = _searching[_next];
        if (side.IsSafeOffsetXFound)
            return;
        if (side.IsNextSidewaysMoveAvailable)
            _next++;
        else
            _searching.RemoveAt(_next);
        if (_searching.Count > 0)
            _next %= _searching.Count;
    }
}
