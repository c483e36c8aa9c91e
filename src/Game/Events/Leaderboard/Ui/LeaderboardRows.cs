using Slipline.Engine.Ui;

namespace Slipline.Game.Events;

/// <summary>
/// The rows that both leaderboard views consist of: the rivals in the viewport, taken from a pool as they scroll in,
/// and the player's row above them. Rows hang on the top edge of their parent.
/// </summary>
public sealed class LeaderboardRows : UiComponent
{
    private readonly List<(int Index, LeaderboardUserView View)> _shown = [];
    private ISceneObjectInstantiator _instantiator = null!;
    private IRandomUserName _rivalNames = null!;
    private IPlayerUserNameService _playerName = null!;
    private IPool<LeaderboardUserView>? _pool;
    private (int First, int Last) _range = (0, -1);

    /// <summary>Gives the rival of a display place. False leaves the row empty.</summary>
    public delegate bool RivalSource(int place, out LeaderboardEntity rival);

    /// <summary>Fills this element, and its top edge is the top of the view.</summary>
    public required RectTransform Viewport { get; init; }

    public required RectTransform Content { get; init; }
    public required Template<LeaderboardUserView> UserViewTemplate { get; init; }
    public LeaderboardGeometry Geometry { get; init; } = new();

    public bool IsInitialized => _pool != null;
    public LeaderboardUserView PlayerView { get; private set; } = null!;
    public IReadOnlyList<(int Index, LeaderboardUserView View)> Shown => _shown;

    /// <summary>The rows of the whole list, the player's included.</summary>
    public int Count { get; private set; }

    public float ScrollPosition
    {
        get => Content.AnchoredPosition.Y;
        set => Content.SetAnchoredPositionY(value);
    }

    private RivalSource Source { get; set; } = null!;

    public void SetDependencies(ISceneObjectInstantiator instantiator, IRandomUserName rivalNames, IPlayerUserNameService playerName)
    {
        _instantiator = instantiator;
        _rivalNames = rivalNames;
        _playerName = playerName;
    }

    public void Initialize(string poolName, int rowsInView, RivalSource source)
    {
        if (IsInitialized)
            return;

        Source = source;
        RectTransform.Size = RectTransform.Size with { Y = Geometry.CalculateScrollAxisSize(rowsInView) };
        _pool = new TemplatesPoolWithoutCallbacks<LeaderboardUserView>(poolName, Transform, _instantiator, UserViewTemplate);
        PlayerView = _pool.RetrieveElement(Vector2.Zero, RectTransform);
        PlayerView.SetIsPlayer(true);
        PlayerView.SceneObject.SetActive(false);
    }

    public void Cleanup()
    {
        _pool?.Cleanup();
        _pool = null;
    }

    public void SetCount(int count)
    {
        Count = count;
        Content.Size = Content.Size with { Y = Geometry.CalculateScrollAxisSize(count) };
    }

    public void ShowPlayerView(LeaderboardEntity player)
    {
        PlayerView.SceneObject.SetActive(true);
        PlayerView.Transform.LocalScale = Vector3.One;
        PlayerView.Show(player, _playerName.GetUserNameStringBuilder());
    }

    public void SetPlayerViewCenterFromViewTop(float offset) => PlayerView.RectTransform.SetAnchoredPositionY(-offset);

    public Vector2 CalculateAnchoredPosition(int index) => new(0, -Geometry.GetElementCenterOffset(index));

    /// <summary>Returns the rows that have left the viewport to the pool, and fills those that have entered it.</summary>
    public void CheckElementVisibility()
    {
        var before = _range;
        _range = Geometry.VisibleRows(ScrollPosition, Viewport.Size.Y, Count);
        ReturnRowsOutsideRange();
        for (var index = _range.First; index <= _range.Last; index++)
            if (index < before.First || index > before.Last)
                ShowElement(index);
    }

    public void ClearShownElements()
    {
        _range = (0, -1);
        ReturnRowsOutsideRange();
    }

    public void RefreshShownElements()
    {
        ClearShownElements();
        CheckElementVisibility();
    }

    private void ReturnRowsOutsideRange()
    {
        for (var i = _shown.Count - 1; i >= 0; i--)
        {
            if (_shown[i].Index >= _range.First && _shown[i].Index <= _range.Last)
                continue;

            _pool!.ReturnElement(_shown[i].View);
            _shown.RemoveAt(i);
        }
    }

    private void ShowElement(int index)
    {
        if (!Source(index + 1, out var rival))
            return;

        var view = _pool!.RetrieveElement(CalculateAnchoredPosition(index), Content);
        view.Show(rival, _rivalNames.GetUserName(rival.NameSeed, 0));
        view.SetIsPlayer(false);
        _shown.Add((index, view));
    }
}
