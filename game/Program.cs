var world = new World { OnFault = fault => Log.Error(fault.ToString()) };
using var window = new Window("Zelto Marrowick", world);
window.Run();
