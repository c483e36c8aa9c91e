/*
 * Builds the notice that asks the player to update, as a panel over a dimmed background with a
 * button to quit and one to get the new version. The get button carries a WebLink, which
 * UpdateRequiredScreen receives as its StoreLink.
 */
using Slipline.Game.App;
using Slipline.Game.Ui;
using static Slipline.Content.Screens.Parts;

namespace Slipline.Content.Screens;

/// <summary>The screen for an outdated version of the game.</summary>
public static class NoticeScreens
{
    /// <summary>
    /// The width at which the text wraps, not a size set on the panel itself.
    /// </summary>
    private const float Width = 780;

    public static ScreenTemplate<UpdateRequiredScreen> UpdateRequired =>
        new(
            "UpdateRequired",
            () =>
                Screen(
                    "UpdateRequired",
                    Dim(),
                    Panel(
                            Heading("Update.Title"),
                            Paragraph("Update.Text", Width),
                            Spacer(8),
                            Row(
                                Theme.Gap,
                                Spacer(),
                                SecondaryButton("Menu.Quit").As(out var quit),
                                PrimaryButton("Update.Get").Main().As(out var get)
                            )
                        )
                        .At(Anchor.Center)
                )
                    .SceneObject.Add(
                        new UpdateRequiredScreen { StoreLink = get.SceneObject.Add(new WebLink { Button = get }), QuitButton = quit }
                    )
        );
}
