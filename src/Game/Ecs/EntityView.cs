/*
 * Declares two component types that add no members to Component.
 */
namespace Slipline.Game.Ecs;
public class EntityView : Component;
public class MetaEntityView : Component;
