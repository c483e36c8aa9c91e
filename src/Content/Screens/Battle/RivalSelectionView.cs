/*
 * Builds the screen where the player picks a rival, and wires its controls into a
 * PvpBotSelectionScreen, which holds the behaviour. Build composes the info column, the play and
 * locked buttons and the ladder from the private methods below it. Those methods return the piece
 * to be laid out and give the labels, buttons or components inside it through out parameters.
 * Smaller components are made first, because the larger ones take them as properties: the points
 * difference goes into the car info, and the car info into the screen.
 */
using Slipline.Content.Icons;
using Slipline.Engine.Input;
using Slipline.Engine.Ui;
using Slipline.Game.Economy;
using Slipline.Game.Modes;
using Slipline.Game.Modes.Battle;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The rival selection: the selected rival on the left, the car on the right, and the ladder below the car.</summary>
internal static class RivalSelectionView
{
    /// <summary>
    /// The lock reason is sized from this too: 560 - 130 leaves 430 for its text beside the lock
    /// icon.
    /// </summary>
    private const float ColumnWidth = 560;
    private const float KnobSize = 58;

    /// <summary>The ladder shows this many rivals at most.</summary>
    private const int KnobCount = 8;

    /// <summary>
    /// DifficultyMarks makes one mark for each entry, so these four give four marks, and a new
    /// difficulty here also adds a mark. The screen uses the same colours for the lock reason.
    /// </summary>
    private static readonly Dictionary<Difficulty, Color> DifficultyColors = new()
    {
        [Difficulty.Easy] = Color.Hex(0x6BE585),
        [Difficulty.Medium] = Theme.Coin,
        [Difficulty.Hard] = Theme.Worse,
        [Difficulty.Expert] = Color.Hex(0xD98BFF),
    };

    public static ScreenTemplate<PvpBotSelectionScreen> Template => new("RivalSelection", Build);

    private static PvpBotSelectionScreen Build()
    {
        // The row stays empty here. It becomes the parent of the reward holders when the screen
        // component is made below.
        var rewards = Row(14);
        var info = Column(
                0,
                Row(10, Quiet("Battle.Rival"), Strong().As(out var index)),
                Car(out var car),
                Spacer(36),
                Fact("Battle.Difficulty", DifficultyMarks(out var difficulty)),
                Line(),
                Fact("Battle.Reward", rewards)
            )
            .Wide(ColumnWidth)
            .Shadowed()
            .At(Anchor.TopLeft);
        // The play and locked buttons fill the same strip, 104 high, at the foot of the column.
        // They are alternatives, and the screen gets both to switch between them.
        var column = Layers(
                info,
                Play().As(out var play).Across(Anchor.Bottom, 104),
                Locked(out var lockReason).As(out var locked).Across(Anchor.Bottom, 104)
            )
            .Sized(ColumnWidth, 600)
            .At(Anchor.Left, Theme.Margin);
        // The shades come before the column and the ladder, so that they darken the picture and
        // not the text on it.
        var root = Screen(
            "RivalSelection",
            Shade(Anchor.Left, 1000, 0.86f),
            Shade(Anchor.Top, 200, 0.5f),
            Shade(Anchor.Bottom, 260, 0.7f),
            column,
            Ladder(out var previous, out var knobs, out var next).At(Anchor.BottomRight, Theme.Margin, Theme.TopMargin),
            KeyHints(
                Row(12, KeyCap("←", Theme.QuietOnPicture), KeyCap("→", Theme.QuietOnPicture), Quiet("Battle.Rival")),
                KeyHint("Enter", "A", "Battle.Play"),
                KeyHint("Esc", "B", "Lbl.Back")
            )
        );
        return root.SceneObject.Add(
            new PvpBotSelectionScreen
            {
                IndexLabel = index,
                CarInfo = car,
                DifficultyHolder = difficulty,
                RewardsBlock = rewards.SceneObject.Add(new CurrencyRewardHoldersBlock { RewardsParent = rewards.RectTransform }),
                Knobs = knobs,
                PreviousButton = previous,
                NextButton = next,
                PlayButton = play,
                LockedButton = locked,
                LockReasonLabel = lockReason,
                LockReasonColors = DifficultyColors,
                ShowInfoTimeline = root.NewTimeline().Rises(info, way: 24),
            }
        );
    }

    private static Stack Car(out PvpBotCarInfo car)
    {
        var column = Column(
            4,
            Title().High(136).As(out var name),
            StoreParts.ClassLine(
                out var classHolder,
                Difference(Icon.Up, BattleBarView.RivalColor, out var more).As(out var stronger),
                Difference(Icon.Down, BattleBarView.PlayerColor, out var less).As(out var weaker),
                Quiet("Menu.PerformancePoints").Growing()
            )
        );
        // Each direction has its own row and its own label. The holders cover whole rows, arrow
        // included, so the row that does not apply can be hidden, while the number goes to the
        // labels.
        var difference = column.SceneObject.Add(
            new BotPerformancePointsDifferenceHolder
            {
                BotIsStrongerHolders = [stronger.SceneObject],
                PlayerIsStrongerHolders = [weaker.SceneObject],
                DifferenceLabels = [more, less],
            }
        );
        car = column.SceneObject.Add(
            new PvpBotCarInfo
            {
                NameLabel = name,
                ClassHolder = classHolder,
                Difference = difference,
            }
        );
        return column;

        // Returns the row to be shown or hidden, and gives the label inside it separately for its
        // number.
        static Stack Difference(Icon icon, Color color, out Label points) =>
            Row(4, Picture(icon, 22, color), Number(30).Colored(color).As(out points));
    }

    private static Stack Fact(string key, UiComponent value) => Row(Theme.Gap, Quiet(key).Growing(), value).High(84);

    private static Stack DifficultyMarks(out IDifficultyHolder holder)
    {
        // The marks get no colour here. PaintDifficultyHolder has the colours for them: the track
        // colour as the default, and one for each difficulty.
        Image[] marks = [.. DifficultyColors.Select(static _ => Element("Mark", new Image { Slant = 7 }).Sized(16, 32))];
        var row = Row(Theme.Gap, Text(TypeStyle.Heading with { Size = 44 }).As(out var name), Row(7, marks));
        holder = row.SceneObject.Add(
            new PaintDifficultyHolder
            {
                DefaultColor = Theme.Track,
                ColorByDifficulty = DifficultyColors,
                Images = marks,
                DifficultyLabel = name,
            }
        );
        return row;
    }

    /// <summary>
    /// The height of 104 matches the strip that Build reserves for this button and for the locked
    /// one.
    /// </summary>
    private static SteppingButton Play() =>
        MakeButton<SteppingButton>(
                ButtonColors.Primary,
                104,
                36,
                [
                    Text(TypeStyle.Heading with { Size = 54, Color = Theme.OnAccent }, "Battle.Play").Growing(),
                    Picture(Icon.Play, 40, Theme.OnAccent),
                ]
            )
            .Named("Battle.Play")
            .Main();

    private static SteppingButton Locked(out Label reason)
    {
        // The reason is filled in by the screen and can be longer than one line, so its width is
        // bounded and it wraps.
        reason = Text(TypeStyle.Strong with { Size = 30 }).Wide(ColumnWidth - 130).Growing();
        reason.Wraps = true;
        return MakeButton<SteppingButton>(ButtonColors.Secondary, 104, 36, [Picture(Icon.Lock, 40), reason]).Named("Locked").Main();
    }

    private static Stack Ladder(out Button previous, out ProgressionKnobLayout layout, out Button next)
    {
        // The array is needed: a lazy query would build a new set of knobs each time it is read,
        // and the layout would then hold other knobs than the row shows.
        var knobs = Enumerable.Range(0, KnobCount).Select(static _ => Knob()).ToArray();
        // Knob returns its component, so the group to lay out is fetched back from the same
        // object. The row and the layout share one order, from left to right.
        var row = Row(
            Theme.Gap,
            [
                Step(Icon.Back, Key.Q, PadButton.LeftBumper, out previous),
                .. knobs.Select(static knob => knob.SceneObject.Require<CanvasGroup>()),
                Step(Icon.Next, Key.E, PadButton.RightBumper, out next),
            ]
        );
        layout = row.SceneObject.Add(new ProgressionKnobLayout { Knobs = knobs });
        return row;
    }

    /// <summary>The button keeps its room while it is hidden, so that the ladder does not jump.</summary>
    private static CanvasGroup Step(Icon icon, Key key, PadButton pad, out Button button)
    {
        // The caller gets the inner button to hide or show, while the row holds the wrapper
        // returned below, whose size is fixed at 104 by 84.
        button = SecondaryButton("", icon).Named(icon.ToString()).Filling();
        // The arrows are worked by mouse or by their shortcut, Q and E or the bumpers, so moving
        // the focus skips them.
        button.TakesFocus = false;
        button.SceneObject.Add(
            new ShortcutKey
            {
                Button = button,
                Key = key,
                PadButton = pad,
            }
        );
        return Layers(button).Sized(104, 84);
    }

    /// <summary>
    /// Stacks three discs and a ring in one place and leaves the choice to
    /// SceneObjectProgressionKnob, which gets a list of objects paired with the statuses they
    /// belong to.
    /// </summary>
    private static SceneObjectProgressionKnob Knob()
    {
        var beaten = Disc(Theme.Accent, Icon.Check, Theme.OnAccent);
        var open = Disc(Theme.Text, Icon.Flag, Theme.OnAccent);
        var locked = Disc(Theme.Raised, Icon.Lock, Theme.QuietText);
        // At 58 + 16 = 74 the ring is larger than the 66 by 58 knob, so it stands out by 4 at the
        // sides and by 8 above and below.
        var ring = Ring(Theme.Text, KnobSize + 16, 4).At(Anchor.Center);
        // Each of the six statuses has one disc, and the three selected ones have the ring as
        // well: UnlockedSelected matches the open disc and the ring, Unlocked just the disc. A
        // status without a pair here would match nothing.
        return Layers(beaten, open, locked, ring)
            .Sized(KnobSize + 8, KnobSize)
            .Named("Knob")
            .SceneObject.Add(
                new SceneObjectProgressionKnob
                {
                    Looks =
                    [
                        (beaten.SceneObject, ProgressionKnobStatus.Completed),
                        (beaten.SceneObject, ProgressionKnobStatus.CompletedSelected),
                        (open.SceneObject, ProgressionKnobStatus.Unlocked),
                        (open.SceneObject, ProgressionKnobStatus.UnlockedSelected),
                        (locked.SceneObject, ProgressionKnobStatus.Locked),
                        (locked.SceneObject, ProgressionKnobStatus.LockedSelected),
                        (ring.SceneObject, ProgressionKnobStatus.CompletedSelected),
                        (ring.SceneObject, ProgressionKnobStatus.UnlockedSelected),
                        (ring.SceneObject, ProgressionKnobStatus.LockedSelected),
                    ],
                }
            );

        // A corner radius of half the size, 29 of 58, turns the square box into a circle.
        static Image Disc(Color color, Icon icon, Color iconColor) =>
            Box(color, KnobSize / 2).Sized(KnobSize, KnobSize).At(Anchor.Center).With(Picture(icon, 28, iconColor).At(Anchor.Center));
    }
}
