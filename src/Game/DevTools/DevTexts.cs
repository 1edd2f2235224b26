/*
 * Holds the text keys for the captions and messages of the developer's scenes, so that each key is
 * spelled in one place. The panels give most of those they use straight to kit widgets as
 * captions, while Steps and ModelFacts go through TextTranslate.Format together with their values.
 */
namespace GaleFront.Game.DevTools;

/// <summary>The texts of the developer's scenes.</summary>
internal static class DevTexts
{
    public const string Actions = "velmar:dev_actions";
    public const string PlaceCards = "velmar:dev_place_cards";
    public const string RemoveUnits = "velmar:dev_remove_units";
    public const string SwitchSide = "velmar:dev_switch_side";
    public const string ClearMap = "velmar:dev_clear_map";
    public const string ClearMapQuestion = "velmar:dev_clear_map_question";
    public const string Leave = "velmar:dev_leave";
    public const string Place = "velmar:dev_place";
    public const string Edit = "velmar:dev_edit";
    public const string EditCard = "velmar:dev_edit_card";
    public const string Apply = "velmar:dev_apply";
    public const string Revert = "velmar:dev_revert";
    public const string Cancel = "velmar:dev_cancel";
    public const string ChangeLevel = "velmar:dev_change_level";
    public const string NoSuchLevel = "velmar:dev_no_such_level";
    public const string OwnLevel = "velmar:dev_own_level";
    public const string EditsStayHere = "velmar:dev_edits_stay_here";
    public const string Search = "velmar:dev_search";
    public const string West = "velmar:dev_west";
    public const string East = "velmar:dev_east";
    public const string Kill = "velmar:dev_kill";
    public const string Grid = "velmar:dev_grid";
    public const string Orders = "velmar:dev_orders";
    /// <summary>
    /// Start, Goal, Obstacle and Orders caption the tabs of PathfinderPanel, where they must stand
    /// in the order of its Mode enum.
    /// </summary>
    public const string Start = "velmar:dev_start";
    public const string Goal = "velmar:dev_goal";
    public const string Obstacle = "velmar:dev_obstacle";
    public const string BuildPath = "velmar:dev_build_path";
    public const string SearchOnce = "velmar:dev_search_once";
    public const string Neighbours = "velmar:dev_neighbours";
    public const string Occupation = "velmar:dev_occupation";
    public const string AsVehicle = "velmar:dev_as_vehicle";
    /// <summary>
    /// Formatted with three values in this order: the start cell, the goal cell and the number of
    /// points in the path.
    /// </summary>
    public const string Steps = "velmar:dev_steps";
    public const string Downloading = "velmar:dev_downloading";
    /// <summary>
    /// Captions only, from here to Death: the parameter names that the animators get are written in
    /// ModelViewer.
    /// </summary>
    public const string Idle = "velmar:dev_idle";
    public const string Fidget = "velmar:dev_fidget";
    public const string Move = "velmar:dev_move";
    public const string Attack = "velmar:dev_attack";
    public const string Stun = "velmar:dev_stun";
    public const string Death = "velmar:dev_death";
    /// <summary>
    /// Formatted with four values in this order: the squad's preview name, its sid, the value of
    /// its first _soldiers entry and its main soldier's Health.
    /// </summary>
    public const string ModelFacts = "velmar:dev_model_facts";
}
