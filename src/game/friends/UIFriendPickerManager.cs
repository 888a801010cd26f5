namespace Quorel;

/// <summary>The base of the windows in which the player chooses something for their own card.</summary>
public abstract class UIFriendPickerManager<T>(DefineUI.UI_CALL_DEFINITION number) : UIWindowManager<T>
    where T : UIFriendPickerController, new()
{
    /// <summary>Tells where both ways out lead: the return button, and a choice.</summary>
    public void OnClickReturnLister(Action action)
    {
        Frame!.SetReturn(Leave);
        Controller.SetFuncButtonOK(Leave);

        void Leave()
        {
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.SORT_FILTER);
            UIManager.Close(number);
            action();
        }
    }
}
