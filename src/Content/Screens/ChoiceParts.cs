using Slipline.Content.Icons;
using Slipline.Engine.Motion;
using Slipline.Engine.Ui;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The common parts of the screens that lead to a race: picture cards, on pages that slide like one strip.</summary>
internal static class ChoiceParts
{
    /// <summary>The size of a page between the margins of a 16:9 screen.</summary>
    public const float Width = 1920 - 2 * Theme.Margin;
    public const float Height = 920;
    public const float TitleHeight = 92;

    private const float SlideSeconds = 0.28f;
    private const float Corner = 16;

    /// <summary>Dims the garage more than a pop-up does, so that it does not compete with the pictures.</summary>
    public static CanvasGroup Backdrop() =>
        Layers(
                Element(
                        "Dim",
                        new Image
                        {
                            Color = Color.Hex(0x0B0C13, 0.88f),
                            ColorBelow = Theme.Dark.WithAlpha(0.96f),
                            IsTarget = true,
                        }
                    )
                    .Filling()
            )
            .Filling();

    /// <summary>A page under the top bar: a title, an optional part at its right end, and the choices below.</summary>
    public static CanvasGroup Page(string titleKey, UiComponent? besideTitle, UiComponent choices) =>
        Layers(
                Column(
                        0,
                        Row(Theme.Gap, Text(TypeStyle.Heading with { Size = 72 }, titleKey).Growing(), besideTitle).High(TitleHeight),
                        choices.Growing()
                    )
                    .Sized(Width, Height)
                    .At(Anchor.Center, 0, 38)
            )
            .Filling();

    /// <summary>A card with a picture that darkens towards the bottom, where the texts stand.</summary>
    public static ExtendedButton PictureCard(Vector2 size, float shade, out Image picture)
    {
        var card = MakeButton<ExtendedButton>(ButtonColors.Pill, size.Y, 0, [], Corner).Wide(size.X).Named("Card");
        return card.With(
            Element("Picture", new Image { Radius = Corner, KeepsAspect = false }).Filling().As(out picture),
            Element(
                    "Shade",
                    new Image
                    {
                        Color = Theme.Dark.WithAlpha(0),
                        ColorBelow = Theme.Dark.WithAlpha(0.9f),
                        Radius = Corner,
                    }
                )
                .Across(Anchor.Bottom, shade),
            Outline(Theme.Line, Corner, 2).Filling()
        );
    }

    /// <summary>Shows a frame and a call to action on the card while it would be chosen by the next press.</summary>
    public static ExtendedButton Inviting(this ExtendedButton card, Stack? invitation, params SceneObject[] unless)
    {
        card.With(Outline(Theme.Accent, Corner, 4).Filling().As(out var frame), invitation);
        card.SceneObject.Add(
            new CardInvitation
            {
                Card = card,
                Parts = invitation == null ? [frame.SceneObject] : [frame.SceneObject, invitation.SceneObject],
                Obstacles = unless,
            }
        );
        return card;
    }

    public static Stack Invitation(string key, float height) =>
        Tag(
            height,
            Theme.Accent,
            Text(TypeStyle.Heading with { Size = height * 0.56f, Color = Theme.OnAccent }, key),
            Picture(Icon.Play, height * 0.4f, Theme.OnAccent)
        );

    /// <summary>The tag that says why a card is locked.</summary>
    public static Stack LockTag(Label reason) => Tag(52, Theme.Pill, Picture(Icon.Lock, 26), reason);

    /// <summary>
    /// From and to are widths of the screen to the right. Of two pages that slide together only the left one darkens the
    /// garage, so that it does not get twice as dark on the way.
    /// </summary>
    public static Timeline Slide(CanvasGroup page, CanvasGroup backdrop, float from, float to)
    {
        var timeline = page.NewTimeline();
        timeline
            .Track<float>(across =>
                (page.RectTransform.AnchorMin, page.RectTransform.AnchorMax) = (new Vector2(across, 0), new Vector2(1 + across, 1))
            )
            .Key(0, from)
            .Key(SlideSeconds, to, Ease.CubicOut);
        var onTheWay = from + to < 0 ? 1 : 0;
        timeline
            .Track<float>(alpha => backdrop.Alpha = alpha)
            .Key(0, onTheWay)
            .Key(SlideSeconds, onTheWay)
            .Key(SlideSeconds, to == 0 ? 1 : 0);
        return timeline;
    }

    private static Stack Tag(float height, Color color, params ReadOnlySpan<UiComponent?> children)
    {
        var tag = Row(height * 0.22f, children).High(height).Named("Tag");
        tag.Padding = new Insets(height * 0.38f, 0);
        tag.SceneObject.Add(new Image { Color = color, Radius = Theme.Radius });
        return tag;
    }
}
