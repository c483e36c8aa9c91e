using Slipline.Engine.Ui;
using Slipline.Game.Ui;

namespace Slipline.Game.App;

/// <param name="StorePage">Address of the newest version. May be empty.</param>
public readonly record struct UpdateRequiredScreenUIEntity(string StorePage);

/// <summary>Tells the player to update. It cannot be closed.</summary>
public sealed class UpdateRequiredScreen : FullScreenUIBase, IFullScreenShowableWithParam<UpdateRequiredScreenUIEntity>, IFullScreenHideable
{
    public required WebLink StoreLink { get; init; }
    public required Button QuitButton { get; init; }

    public override void Initialize() => QuitButton.Clicked += Host.Quit;

    public void OnShown(UpdateRequiredScreenUIEntity param) => StoreLink.SetAddress(param.StorePage);

    public void OnHidden() { }
}
