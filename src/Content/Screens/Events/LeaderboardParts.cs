/*
 * Builds two kinds of leaderboard and the reward table, each returned with the component that
 * fills it. Both boards start from Rows, which makes a clipped viewport, an empty content area and
 * a template for the rows; one then adds scrolling, keys and buttons, the other a climbing view
 * with sound. The row builders run through templates, so they place the parts and leave the texts
 * to the view components.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Ui;
using Slipline.Game.Events;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The leaderboards and the reward table.</summary>
internal static class LeaderboardParts
{
    private const float Width = 900;
    private const float RowHeight = 72;

    /// <summary>
    /// Shared by both boards. BuildUserRow takes its height from the same constant, so that the
    /// rows fit the places worked out for them.
    /// </summary>
    private static readonly LeaderboardGeometry Geometry = new(RowHeight, Spacing: 8, TopPadding: 0);
    private static readonly Color RowPlate = Color.Hex(0x232533);

    /// <summary>A scrolling leaderboard, under buttons that jump to its top and to the player.</summary>
    public static Stack ScrollingBoard(int visibleRows, out LeaderboardView view)
    {
        var rows = Rows(Width, RowPlate, out var viewport, out var mask);
        // The viewport is painted clear but has to take the pointer, so that the board can also be
        // scrolled where no row lies.
        viewport.IsTarget = true;
        var scroll = viewport.SceneObject.Add(new ScrollView { Content = rows.Content });
        var board = view = rows.SceneObject.Add(
            new LeaderboardView
            {
                Rows = rows,
                ScrollView = scroll,
                ViewportMask = mask,
                VisibleUsersCount = visibleRows,
            }
        );

        // The negative filling sets the ring 8 units outside the board, and the radius grows by
        // the same 8 so that the corners run parallel.
        var ring = Outline(Theme.Accent, Theme.Radius + 8, 4).Filling(-8).Hidden();
        // The step comes from the row geometry, so that the keys move the list by whole rows.
        var keys = rows.With(ring).SceneObject.Add(new ScrollKeys { View = scroll, Step = Geometry.GetElementStep() });
        // Shows the ring while the board has the focus and hides it in any other state.
        keys.StateChanged += state => ring.SceneObject.SetActive(state == ControlState.Focused);

        var header = Row(
            12,
            Strong("Event.Leaderboard").Growing(),
            PillButton("Lbl.WE.Top", Icon.Trophy).As(out var top),
            PillButton("Event.YourPlace", Icon.Car).As(out var own)
        );
        top.Clicked += board.ScrollToTop;
        own.Clicked += board.ScrollToPlayer;
        return Column(Theme.Gap, header, rows).Wide(Width);
    }

    /// <summary>A leaderboard that lies on the 3D picture.</summary>
    public static AnimatableLeaderboardView ClimbingBoard(int visibleRows, float width)
    {
        // Viewport and mask are dropped, as this board has no ScrollView. The plate is partly
        // clear to let the picture show through.
        var rows = Rows(width, Color.Hex(0x2E3040, 0.72f), out _, out _);
        var view = rows.SceneObject.Add(
            new AnimatableLeaderboardView
            {
                Rows = rows,
                VisibleUsersCount = visibleRows,
                PlayerScale = 1.08f,
                MaxAnimationDuration = 3.5f,
            }
        );
        // Add returns the sound component, and its View leads back to the board, so the caller
        // gets the view with the sound already attached.
        return rows.SceneObject.Add(new LeaderboardClimbSound { View = view }).View;
    }

    public static RewardTableView RewardTable()
    {
        var rows = Column(6).Named("Rewards");
        return rows.SceneObject.Add(new RewardTableView { Rows = rows, ElementTemplate = new("Reward", BuildRewardRow) });
    }

    /// <summary>
    /// Lays the content along the viewport's top edge with no height of its own yet. The row
    /// template captures width and plate colour, so each board makes rows to its own measure.
    /// </summary>
    private static LeaderboardRows Rows(float width, Color plate, out Image viewport, out ClipArea mask)
    {
        var content = Layers().Across(Anchor.Top, 0).Named("Content");
        viewport = Box(Color.Clear).Filling().Named("Viewport").With(content);
        mask = viewport.SceneObject.Add(new ClipArea());
        return Layers(viewport)
            .Wide(width)
            .Named("Leaderboard")
            .SceneObject.Add(
                new LeaderboardRows
                {
                    Viewport = viewport.RectTransform,
                    Content = content.RectTransform,
                    UserViewTemplate = new("Row", () => BuildUserRow(width, plate)),
                    Geometry = Geometry,
                }
            );
    }

    /// <summary>A row's parts have fixed places, so that filling it again needs no layout.</summary>
    private static SceneObject BuildUserRow(float width, Color color)
    {
        // The name runs from 190 to width - 310 and the points begin at width - 296, which leaves
        // a gap of 14 at any width. At 900 the name gets 400 units. The width has to be well above
        // 500, or no room is left for the name.
        var plate = Box(color)
            .Named("Row")
            .With(
                Number(38).Wide(170).At(Anchor.Left, 26).As(out var place),
                Picture(Icon.Trophy, 36).At(Anchor.Left, 112).As(out var medal),
                TypedText().Wide(width - 500).At(Anchor.Left, 190).As(out var name),
                Number(40).Wide(270).At(Anchor.Right, 26).As(out var points)
            );
        // Hangs the row from the middle of the content's top edge. Its pivot is its own centre, so
        // scaling it grows it evenly to all sides.
        var topCenter = new Vector2(0.5f, 1);
        plate.RectTransform.Set(topCenter, topCenter, new Vector2(0.5f), Vector2.Zero, new Vector2(width, RowHeight));
        // UserColors repeats the colour the plate was built with, so that a row which showed the
        // player can go back to its board's look when it is filled again.
        return plate
            .SceneObject.Add(
                new LeaderboardUserView
                {
                    UserName = name,
                    UserPoints = points,
                    UserPlace = place,
                    PlaceImage = medal,
                    PlaceColors = [Color.Clear, Theme.Coin, Color.Hex(0xB4BECC), Color.Hex(0xD08448)],
                    Plate = plate,
                    PlayerColors = new(Theme.Accent, Theme.OnAccent),
                    UserColors = new(color, Theme.Text),
                }
            )
            .SceneObject;
    }

    private static SceneObject BuildRewardRow()
    {
        // The frame fills the row as an outline around the other parts, and the spacer pushes the
        // amount and its icon to the right. The frame and the car with the place are handed over
        // together as the marks for the player's own range.
        var row = Row(
                14,
                Outline(Theme.Accent, Theme.Radius, 3).Filling().As(out var frame),
                Text(TypeStyle.Strong with { Size = 30 }).As(out var range),
                Row(10, Picture(Icon.Car, 30, Theme.Accent), Number(32).Colored(Theme.Accent).As(out var place)).As(out var here),
                Spacer(),
                Number(36).As(out var amount),
                RewardHolders.AnyMoneyIcon(32).As(out var icon)
            )
            .High(56)
            .Named("Reward");
        row.Padding = new Insets(24, 0);
        row.SceneObject.Add(new Image { Color = RowPlate.WithAlpha(0.7f), Radius = Theme.Radius });
        return row
            .SceneObject.Add(
                new RewardTableViewElement
                {
                    PlaceRangeLabel = range,
                    CurrencyIcon = icon,
                    AmountLabel = amount,
                    PlayerHereIndicators = [frame.SceneObject, here.SceneObject],
                    PlayerPlaceLabel = place,
                }
            )
            .SceneObject;
    }
}
