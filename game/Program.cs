using Marrowick;

var world = new World { OnFault = fault => Log.Error(fault.ToString()), Backdrop = new Surroundings() };
using var window = new Window("Zelto Marrowick", world);
window.Run();
